import { sendError } from '@/core/reporting/crashReporter';
import {
  type ActivityReactionTypeEnum,
  useCreateActivityReactionMutation,
} from '@/graphql/operations.generated';

export function useCreateActivityReaction(activityId: string, reactionType: ActivityReactionTypeEnum) {
  const [create] = useCreateActivityReactionMutation();
  const handleActivityReaction = async () => {
    try {
      await create({ variables: { input: { activityId, reactionType } } });
    } catch (error) {
      console.warn('The reaction could not be saved', error);
      sendError(error);
    }
  };
  return { handleActivityReaction };
}

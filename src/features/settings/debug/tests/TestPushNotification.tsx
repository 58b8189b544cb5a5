import { testPushNotification } from '@/core/reminders/pushRegistration';
import { sendError } from '@/core/reporting/crashReporter';
import { useDefaultDiscussion } from '@/features/folders/data/folderLookups';
import { useTypeOfListsByDiscussionId } from '@/features/folders/defaultLists/useTypeOfListsByDiscussionId';
import { ListTypeEnum, useTarvoUpdatesQuery } from '@/graphql/operations.generated';
import { pushSamples } from './pushSamples';
import { TestRows } from './TestRows';

/** Sends notifications of the system, each with a link into the app. */
export function TestPushNotification() {
  const folder = useDefaultDiscussion();
  const { defaultListId: todoListId } = useTypeOfListsByDiscussionId(ListTypeEnum.TaskList, folder?.id);
  const { defaultListId: eventListId } = useTypeOfListsByDiscussionId(ListTypeEnum.EventList, folder?.id);
  const { data } = useTarvoUpdatesQuery({ variables: { query: '', first: 1 } });
  const updateId = data?.tarvoUpdates?.nodes?.[0]?.id;
  return (
    <TestRows
      header="Tap the options below to send the appropriate OS notification."
      rows={pushSamples({ folder, todoListId, eventListId, updateId }).map(({ body, path, ...row }) => ({
        ...row,
        disabled: !path,
        onPress: () => path && testPushNotification({ body, data: { path } }).catch(sendError),
      }))}
    />
  );
}

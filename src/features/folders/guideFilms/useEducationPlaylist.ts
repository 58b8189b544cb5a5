import { useDiscussionEducationInfoQuery } from '@/graphql/operations.generated';
import { useDiscussionByExternalChatId } from '../data/folderLookups';

/** The films that show people around the folder of the current route. */
export function useEducationPlaylist() {
  const { discussion } = useDiscussionByExternalChatId();
  const id = discussion?.id ?? '';
  const { data, loading } = useDiscussionEducationInfoQuery({ variables: { id }, skip: !id });
  const sources = data?.discussion?.educationVideos?.map((uri, index) => ({
    source: { uri },
    resizeMode: 'contain' as const,
    analyticsId: `${discussion?.identifier}-${index + 1}`,
  }));
  // Nobody has put it away.
  const isWanted = data?.discussion?.seenSuggestedTools === false && Boolean(sources?.length);
  return { sources, loading, isWanted };
}

import { Analytics } from '@/core/reporting/analytics';
import { getSettingsValue, saveLocalSettings, useReactiveSettings } from '@/core/state/settings';
import { useDiscussionByExternalChatId } from '../data/folderLookups';

/** What somebody thinks of the films, once for all folders. */
export function useVideoSettings() {
  const settings = useReactiveSettings('tarvoIntroVideoSettings');
  const { discussion } = useDiscussionByExternalChatId();
  const { liked, disliked } = settings;

  const judge = (event: string, opinion: Pick<typeof settings, 'liked' | 'disliked'>) => {
    Analytics.track(event, { folderIdentifier: discussion?.identifier, folderName: discussion?.name });
    saveLocalSettings({
      tarvoIntroVideoSettings: { ...getSettingsValue('tarvoIntroVideoSettings'), ...opinion },
    });
  };
  return {
    ...settings,
    likeIcon: liked ? 'ThumbsUpFilled' : 'ThumbsUp',
    dislikeIcon: disliked ? 'ThumbsDownFilled' : 'ThumbsDown',
    bigLikeIcon: liked ? 'BigThumbsUpFilled' : 'BigThumbsUp',
    bigDislikeIcon: disliked ? 'BigThumbsDownFilled' : 'BigThumbsDown',
    handleLike: () => judge('education_video_liked', { liked: true, disliked: false }),
    handleDislike: () => judge('education_video_disliked', { liked: false, disliked: true }),
  } as const;
}

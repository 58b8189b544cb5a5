import { TARVO_DEFAULT_COLORS } from '@/core/config/constants';
import { type ReminderFormValues, toReminderFormValues } from '@/core/reminders/folderReminder';
import { extractEmojiFromName } from '@/core/texts/emojiName';
import { DEFAULT_EMOJIS } from '@/design/pickers/defaultEmojis';
import type { DiscussionInfoWithoutEventsFragment } from '@/graphql/operations.generated';
import { pickRandom } from '../create/pickRandom';

/** The whole photo and its crop: where they are stored, and where they can be seen. */
export interface FolderPhoto {
  key?: string | null;
  url?: string | null;
  mobileKey?: string | null;
  mobileUrl?: string | null;
}

export interface FolderFormValues {
  name: string;
  emoji: string;
  background: string;
  description: string;
  chatEnabled: boolean;
  userIds: string[];
  reminderInput: ReminderFormValues;
  coverPhoto: FolderPhoto | null;
}

export const newFolderValues = (userId: string | undefined): FolderFormValues => ({
  name: '',
  emoji: pickRandom(DEFAULT_EMOJIS),
  background: pickRandom(TARVO_DEFAULT_COLORS),
  description: '',
  chatEnabled: false,
  userIds: userId ? [userId] : [],
  reminderInput: toReminderFormValues(userId),
  coverPhoto: null,
});

export function toFolderFormValues(
  folder: DiscussionInfoWithoutEventsFragment,
  userId: string | undefined,
): FolderFormValues {
  const { background, description, chatEnabled, users, reminder, coverPhoto } = folder;
  return {
    ...extractEmojiFromName(folder.name ?? ''),
    background: background ?? '',
    description: description ?? '',
    chatEnabled: chatEnabled ?? false,
    userIds: (users ?? []).map(({ id }) => id),
    reminderInput: toReminderFormValues(userId, folder.name, reminder),
    coverPhoto: coverPhoto ?? null,
  };
}

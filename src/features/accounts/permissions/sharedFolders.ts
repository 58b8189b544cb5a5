import { extractEmojiFromName } from '@/core/texts/emojiName';

interface Folder {
  name: string | null;
  users?: readonly { id: string }[] | null;
}

interface FolderRow<F extends Folder> {
  /** Whether the member is in the folder. */
  shared: boolean;
  discussion: F;
}

export const sortByName = ({ discussion }: FolderRow<Folder>): string =>
  extractEmojiFromName(discussion.name ?? '').name.toLowerCase();

/** The folders that somebody is in, then the others, each by name. */
export function processSharedFolders<F extends Folder>(
  folders: readonly F[] | undefined,
  userId: string,
): FolderRow<F>[] {
  const rows = (folders ?? []).map((discussion) => ({
    shared: discussion.users?.some(({ id }) => id === userId) ?? false,
    discussion,
  }));
  return rows.sort((a, b) => {
    if (a.shared !== b.shared) return a.shared ? -1 : 1;
    const [first, second] = [sortByName(a), sortByName(b)];
    return first < second ? -1 : Number(first > second);
  });
}

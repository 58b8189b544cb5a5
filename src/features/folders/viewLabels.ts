const SORTS: Record<string, string> = {
  alphabetical: 'Alphabetical',
  created_at: 'Date added',
  edited_at: 'Date modified',
  most_recent: 'Recently used',
};
const SHORTCUTS: Record<string, string> = { recently_used: 'Recently used', starred: 'Bookmarked' };

export const getSortingOptionNameByType = (sort: string) => SORTS[sort] ?? 'Custom';
export const getToolShortcutLabel = (shortcut: string) => SHORTCUTS[shortcut] ?? 'Primary';
export const getFolderLayoutLabel = (layout: string) => (layout === 'fixed' ? 'Fixed' : 'Flexible');
export const getFolderPhotoSizeLabel = (size: string) => (size === '16:9' ? 'Cropped' : 'Original');

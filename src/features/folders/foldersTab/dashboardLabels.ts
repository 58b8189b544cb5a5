const SORTING: Readonly<Record<string, string>> = {
  alphabetical: 'Alphabetical',
  created_at: 'Date added',
  edited_at: 'Date modified',
  most_recent: 'Recently used',
};
const SHORTCUTS: Readonly<Record<string, string>> = { recently_used: 'Recently used', starred: 'Bookmarked' };

export const getSortingOptionNameByType = (sortBy: string): string => SORTING[sortBy] ?? 'Custom';
export const getToolShortcutLabel = (shortcut: string): string => SHORTCUTS[shortcut] ?? 'Primary';
export const getFolderLayoutLabel = (layout: string): string => (layout === 'fixed' ? 'Fixed' : 'Flexible');
export const getFolderPhotoSizeLabel = (size: string): string => (size === '16:9' ? 'Cropped' : 'Original');

import { toolKindOf } from '@/core/config/toolKinds';

const OTHERS: Readonly<Record<string, string>> = {
  Folder: 'Folder',
  Subfolder: 'Subfolder',
  Widget: 'Weather forecast',
};

/** What people call a kind of tool. */
export const getReadableToolType = (type: string | null | undefined) =>
  toolKindOf(type)?.name ?? OTHERS[type ?? ''] ?? 'Tool';

import { onLogout } from '@/core/session/logout';
import { createRowDrafts, type RowDrafts } from './rowDrafts';

const sheets = new Map<string, RowDrafts>();
onLogout(() => sheets.clear());

/** What couldn't be saved is still there when somebody opens the sheet again. */
export function draftsOf(listId: string): RowDrafts {
  const drafts = sheets.get(listId) ?? createRowDrafts();
  sheets.set(listId, drafts);
  return drafts;
}

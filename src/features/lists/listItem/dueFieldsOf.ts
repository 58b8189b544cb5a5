import type { ListItemRecord } from '@/features/tools/listRecord';

/** What tells when a to-do is due. */
export const dueFieldsOf = ({ type, occurringOn, originalOccurringOn, startDate }: ListItemRecord) => ({
  type: type ?? null,
  occurringOn: occurringOn ?? null,
  originalOccurringOn: originalOccurringOn ?? null,
  startDate: startDate ?? null,
});

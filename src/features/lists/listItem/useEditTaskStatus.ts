import { askFor, type StatusChange, toTick } from '@/features/tools/ticks/ticks';
import type { ListTypeEnum } from '@/graphql/operations.generated';

/** Ticks an item, or opens it again. Tells whether that is saved. */
export const useEditTaskStatus =
  (listType: ListTypeEnum) =>
  (...change: StatusChange) =>
    askFor(toTick(listType, change));

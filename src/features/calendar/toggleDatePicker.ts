import { reactiveCalendarHeaderDatePickerExpanded } from '@/core/state/reactiveVariables';

/** Folds out the month in the header from which another day is chosen, or folds it in. */
export const toggleDatePicker = (): void =>
  void reactiveCalendarHeaderDatePickerExpanded(!reactiveCalendarHeaderDatePickerExpanded());

// Hands results from one screen to another. What nobody hears waits, one payload for each name, for a listener.
import type { ReminderFormValues } from '@/core/reminders/folderReminder';

/** Every event with its payload. Whoever owns the type of a payload adds the event there. */
export interface Events {
  addSection: string;
  chooseDay: { fieldId: number; day: Date };
  chooseFamily: { fieldId: number; userIds: readonly string[] };
  forceUpdateDraggableFlatListPositions: { data: readonly unknown[]; listKey: string };
  handleDateRangePickerDayPress: Date;
  handleDateRangePickerEndDatePress: Date | undefined;
  handleDateRangePickerStartDatePress: Date;
  notifyCalendarScrollDay: number;
  screenChange: string | undefined;
  selectBackgroundColor: string;
  selectedExternalAttendeeEmails: string[];
  selectedUserIds: string[];
  selectEmoji: string;
  selectListId: string;
  selectLocation: string;
  selectMeasurement: string;
  selectMeasurementShortName: string;
  selectOccurrence: { rruleString?: string };
  selectRecipeCategory: string;
  selectSection: string;
  selectSectionName: string | null;
  selectTopic: string;
  setActivityFeedError: string | undefined;
  setExpenseSheetCurrency: string;
  setFolderReminderSettings: ReminderFormValues;
  showFamilyRenamePrompt: undefined;
  showMealPlanSuccessPrompt: undefined;
  toggleBudgetInput: boolean;
  toggleMealPlanSelectionMode: undefined;
  toggleOptionsPopoverVisibility: boolean;
  updateSearchFieldValue: string;
  viewMealPlanDate: Date;
}

export type EventName = keyof Events;
type Listener<Name extends EventName> = (payload: Events[Name]) => void;
type Payload<Name extends EventName> = undefined extends Events[Name]
  ? [payload?: Events[Name]]
  : [payload: Events[Name]];

const listeners = new Map<EventName, readonly Listener<never>[]>();
const pending = new Map<EventName, unknown>();

export function addListener<Name extends EventName>(name: Name, listener: Listener<Name>): () => void {
  listeners.set(name, [...(listeners.get(name) ?? []), listener]);
  if (pending.has(name)) {
    const payload = pending.get(name) as Events[Name];
    pending.delete(name);
    listener(payload);
  }
  return () => {
    listeners.set(
      name,
      (listeners.get(name) ?? []).filter((other) => other !== listener),
    );
  };
}

export function emitEvent<Name extends EventName>(name: Name, ...[payload]: Payload<Name>): void {
  const ownListeners = listeners.get(name) ?? [];
  if (ownListeners.length === 0) pending.set(name, payload);
  for (const listener of ownListeners) (listener as (payload: unknown) => void)(payload);
}

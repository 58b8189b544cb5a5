import type { GlyphName } from '@/design/icons/Icon';
import type { PushNotificationSettingsInfoFragment } from '@/graphql/operations.generated';

export type NotificationKey = Exclude<keyof PushNotificationSettingsInfoFragment, 'id'>;
export type NotificationValues = Record<NotificationKey, boolean | null>;

export function flagsOf(record: PushNotificationSettingsInfoFragment): NotificationValues {
  const { id: _id, __typename: _typename, ...flags } = record as typeof record & { __typename?: string };
  return flags;
}

interface Row {
  pushNotificationSettingKey: NotificationKey;
  label: string;
  /** What the statistics are told. */
  analytics: { on: string; off: string };
}

interface Section {
  sectionName: string;
  sectionIcon: GlyphName;
  title: string;
  data: readonly Row[];
}

const row = (pushNotificationSettingKey: NotificationKey, label: string, event: string): Row => ({
  pushNotificationSettingKey,
  label,
  analytics: { on: `${event}_on`, off: `${event}_off` },
});

export const notificationSectionListData: readonly Section[] = [
  {
    sectionName: 'special',
    sectionIcon: 'InfoCircle',
    title: 'Daily notifications for...',
    data: [row('evening', 'Receiving my end of day recap', 'evening_check_ins_toggled')],
  },
  {
    sectionName: 'tasks',
    sectionIcon: 'CheckCircle',
    title: 'To-do lists - notify me when...',
    data: [
      row('createTasks', 'a task is created', 'task_creation_toggled'),
      row('editTasks', 'a task is edited', 'task_edited_toggled'),
      row('deleteTasks', 'a task is deleted', 'task_deleted_toggled'),
      row('assignTasks', 'a task is assigned', 'task_assigned_toggle'),
      row('unassignTasks', 'a task is unassigned', 'task_unassigned_toggled'),
      row('completeTasks', 'a task is marked as complete', 'task_completion_toggled'),
      row('incompleteTasks', 'a task is marked as incomplete', 'task_incompleted_toggled'),
    ],
  },
  {
    sectionName: 'events',
    sectionIcon: 'Calendar',
    title: 'Events - notify me when...',
    data: [
      row('createEvents', 'an event is created', 'event_created_toggled'),
      row('editEvents', 'an event is edited', 'event_edited_toggled'),
      row('deleteEvents', 'an event is deleted', 'event_deleted_toggled'),
      row('statusEvents', 'an external invite to an event is responded to', 'event_status_toggled'),
    ],
  },
  {
    sectionName: 'notes',
    sectionIcon: 'Note',
    title: 'Notes - notify me when...',
    data: [
      row('createNotes', 'a note is created', 'note_created_toggled'),
      row('editNotes', 'a note is edited', 'note_edited_toggled'),
      row('deleteNotes', 'a note is deleted', 'note_deleted_toggled'),
    ],
  },
  {
    sectionName: 'folders',
    sectionIcon: 'Folder',
    title: 'Folders - notify me when...',
    data: [
      row('createPlans', 'a folder is created', 'plan_created_toggled'),
      row('installPlans', 'a folder is installed', 'plan_installed_toggled'),
      row('addedToPlans', "I've been added to a folder", 'plan_added_toggled'),
      row('invitedToPlans', "I've been invited to a folder", 'plan_invited_toggled'),
      row('discussionReminders', 'a reminder to plan', 'folder_reminder_toggled'),
    ],
  },
  {
    sectionName: 'lists',
    sectionIcon: 'ListCheck',
    title: 'Tools - notify me when...',
    data: [
      row('createLists', 'a tool has been created', 'create_lists_toggled'),
      row('editLists', 'a tool name has been edited', 'edit_lists_toggled'),
      row('deleteLists', 'a tool has been deleted', 'delete_lists_toggled'),
      row('listReminders', 'a reminder to plan', 'list_reminder_toggled'),
    ],
  },
];

export const notificationSettingsConfig: readonly Row[] = notificationSectionListData.flatMap(
  ({ data }) => data,
);

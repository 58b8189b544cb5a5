import type { GlyphName } from '@/design/icons/Icon';

interface Known {
  folder: { name: string | null; externalChatId: string | null } | undefined;
  todoListId: string | undefined;
  eventListId: string | undefined;
  updateId: string | undefined;
}

interface Sample {
  label: string;
  icon: GlyphName;
  body: string;
  /** None while what it leads to isn't loaded. */
  path: string | undefined;
}

const sample = (label: string, icon: GlyphName, body: string, path: string | undefined): Sample => ({
  label,
  icon,
  body,
  path,
});

/** Notifications of every kind, as the server would send them. */
export function pushSamples({ folder, todoListId, eventListId, updateId }: Known): Sample[] {
  const name = folder?.name ?? 'your folder';
  const inFolder = (path: string) => folder && `${path}?externalChatId=${folder.externalChatId}`;
  const inList = (path: string, listId: string | undefined) =>
    folder && listId && `${inFolder(path)}&listId=${listId}`;
  return [
    sample('Feed', 'LightbulbOn', 'Check out BROWSER', 'browser'),
    sample('Dashboard', 'BottomNavFolders', 'Go to DASHBOARD', 'householdplans'),
    sample('Calendar', 'Calendar', 'Go to CALENDAR', 'today'),
    sample('Activity Feed', 'BottomNavInbox', 'Go to ACTIVITY FEED', 'activityfeed'),
    sample(
      'Tarvo Update',
      'Bell',
      'Go to tarvo update',
      updateId && `tarvoUpdates?tarvo_update_id=${updateId}`,
    ),
    sample('Family', 'Family', 'Go to Family Tab', 'family'),
    sample(
      'Add Calendar',
      'CalendarConnect',
      'Go to Add Calendar Screen',
      'addCalendars?trackingKey=connect_calendar',
    ),
    sample(`Chat in ${name}`, 'ChatBubbleOutline', `New message in: ${name}`, inFolder('discussion')),
    sample(name, 'Folder', `Reminder to plan in: ${name}`, inFolder('folder')),
    sample('To-Do List', 'PlusCircle', 'Deep link into todo list', inList('discussion/to-dos', todoListId)),
    sample('Event List', 'PlusCircle', 'Deep link into event list', inList('discussion/events', eventListId)),
    sample(`Tasks in ${name}`, 'PlusCircle', `New task in: ${name}`, inFolder('discussion/to-dos')),
    sample(`Events list in ${name}`, 'CalendarPlus', `New event in: ${name}`, inFolder('discussion/events')),
  ];
}

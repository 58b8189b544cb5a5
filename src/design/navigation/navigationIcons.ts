import type { GlyphName } from '../icons/Icon';

/** The entries of the tab bar: "Add" opens a sheet, the others are tabs. */
export type TabBarEntry = 'Calendar' | 'Todos' | 'Add' | 'MessagesStack' | 'Folders';

/** The tabs that have a screen; the dashboard asks for a component for each. */
export const TABS = ['Calendar', 'Todos', 'MessagesStack', 'Folders'] as const;

export const isInTabBar = (entry: string) => entry === 'Add' || TABS.some((tab) => tab === entry);

interface EntryIcon {
  label: string;
  name: GlyphName;
  width: number;
  height: number;
}

export const navigationIcons: Record<TabBarEntry, EntryIcon> = {
  Calendar: { label: 'Calendar', name: 'BottomNavCalendar', width: 26, height: 26 },
  Todos: { label: 'To-do', name: 'BottomNavTodos', width: 23, height: 22 },
  Add: { label: 'Add', name: 'BottomNavPlus', width: 27, height: 27 },
  MessagesStack: { label: 'Inbox', name: 'BottomNavInbox', width: 24, height: 23 },
  Folders: { label: 'Folders', name: 'BottomNavFolders', width: 26, height: 21 },
};

// Where the paths of links lead. What a link carries comes from outside: only what is listed and well-formed is read.
import { isCalendarView } from '@/core/config/calendarViewKinds';
import { isDayOfCalendar } from '@/core/dates/floatingTime';
import type { RouteName } from './routes';

type Check = (value: string) => boolean;

interface Link {
  route: RouteName;
  /** The screen of the route's own navigator. */
  screen?: RouteName;
  /** Where people find it: the tab beneath when the app starts there. */
  tab?: RouteName;
  params?: Record<string, Check>;
}

export interface Destination extends Omit<Link, 'params'> {
  params: Record<string, string>;
}

const isId: Check = (value) => /^[\w.:-]{1,200}$/.test(value);
const isDay: Check = (value) => value === 'today' || isDayOfCalendar(value);

const dashboard: Link = { route: 'Dashboard' };
const folder: Link = {
  route: 'Discussion',
  screen: 'Folder',
  tab: 'Folders',
  params: { externalChatId: isId, listId: isId },
};

const LINKS: Record<string, Link> = {
  today: { route: 'Dashboard', screen: 'Calendar', params: { date: isDay, view: isCalendarView } },
  householdplans: { route: 'Dashboard', screen: 'Folders' },
  'todos/:option': { route: 'Dashboard', screen: 'Todos', params: { option: isId } },
  inbox: { route: 'Dashboard', screen: 'MessagesStack' },
  browser: dashboard,
  tarvoUpdates: {
    route: 'TarvoUpdateDetails',
    tab: 'MessagesStack',
    params: { tarvo_update_id: isId },
  },
  activityfeed: { route: 'ActivityFeed', tab: 'MessagesStack' },
  addCalendars: { route: 'CalendarSettingsStack', screen: 'Calendars', tab: 'Calendar' },
  family: { route: 'SettingsStack', screen: 'Family' },
  folder,
  discussion: {
    route: 'Discussion',
    screen: 'ChatNavigator',
    tab: 'MessagesStack',
    params: { externalChatId: isId },
  },
  'discussion/event': {
    route: 'EventDiscussion',
    tab: 'MessagesStack',
    params: { eventId: isId, instanceStart: isId, externalChatId: isId },
  },
  'discussion/task': {
    route: 'TaskDiscussion',
    tab: 'MessagesStack',
    params: { taskId: isId, instanceStart: isId, externalChatId: isId },
  },
  'discussion/to-dos': folder,
  'discussion/events': folder,
  'discussion/meal-plan': { ...folder, screen: 'MealPlan' },
  'discussion/meals': { route: 'MealPlanDetails', params: { date: isDayOfCalendar, listId: isId } },
  notes: {
    route: 'Discussion',
    screen: 'Note',
    tab: 'Folders',
    params: { id: isId, externalChatId: isId },
  },
};

/** Reads a path with its query; gives nothing when it leads nowhere. */
export function readLink(link: string): Destination | undefined {
  const [path = '', query] = link.replace(/^\/+/, '').split('?', 2);
  const given = new URLSearchParams(query);
  const [first, option, ...rest] = path.split('/');
  const isTodos = first === 'todos' && option && rest.length === 0;
  if (isTodos) given.set('option', option);
  const key = isTodos ? 'todos/:option' : path.replace(/\/$/, '');
  if (!Object.hasOwn(LINKS, key)) return undefined;
  const { params = {}, ...destination } = LINKS[key] as Link;
  const wellFormed = [...given].filter(([name, value]) => params[name]?.(value));
  return { ...destination, params: Object.fromEntries(wellFormed) };
}

/** The path that leads back to a screen, if there is one. */
export function writeLink(route: string, screen?: string, values: Record<string, unknown> = {}) {
  const entries = Object.entries(LINKS).filter(([, link]) => link.route === route && link !== dashboard);
  const [path, link] =
    entries.find((entry) => entry[1].screen === screen) ??
    // A tool is opened by its folder.
    entries.find((entry) => entry[1] === folder) ??
    // What has steps of its own inside keeps its address.
    entries.find((entry) => entry[1].screen === undefined) ??
    [];
  if (path === undefined || link === undefined) return undefined;
  const given = new URLSearchParams();
  for (const [name, check] of Object.entries(link.params ?? {})) {
    const value = values[name];
    if (name !== 'option' && typeof value === 'string' && check(value)) given.set(name, value);
  }
  const query = given.toString();
  return `/${path.replace(':option', 'all')}${query ? `?${query}` : ''}`;
}

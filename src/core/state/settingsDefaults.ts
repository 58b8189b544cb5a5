import type { CalendarViewName } from '@/core/config/calendarViewKinds';
import { weekdayIndices } from '@/core/dates/weekdays';
import type { Source } from '@/graphql/operations.generated';

const EDUCATION_TOPICS = [
  'communityPlansList',
  'installedPlan',
  'intro',
  'publishing',
  'create_your_first_plan',
  'add_important_todos',
  'CheckList',
  'EventList',
  'ShoppingList',
  'TaskList',
] as const;

export type EducationTopic = (typeof EDUCATION_TOPICS)[number];

export interface DefaultList {
  externalChatId: string;
  listId: string;
}

export interface ListSettings {
  showCheckedItems: boolean;
  sortType: string;
  showInstacartButton: boolean;
}

/** One entry of the emoji data set. */
export interface EmojiRecord {
  /** Its code points. */
  unified: string;
  short_names: readonly string[];
  name: string;
}

/** A place whose weather is shown. */
export interface WeatherLocation {
  placeId: string;
  name: string;
  /** The full address. */
  description: string;
  latitude: number;
  longitude: number;
}

/** What a user prefers on this device. */
export interface Settings {
  migrationOmissionKeys: readonly string[];
  education: Record<EducationTopic, { show: boolean; seenInAppVersion?: string }>;
  tarvoIntroVideoSettings: { seen: boolean; liked: boolean; disliked: boolean };
  translatedColorValues: Record<string, readonly string[]>;
  unseenExternalChatIds: readonly string[];
  calendar: {
    weekStartsOn: 0 | 1 | 2 | 3 | 4 | 5 | 6;
    calendarView: CalendarViewName;
    excludedCalendars: Record<Source, readonly string[]>;
    excludedFolders: Record<string, readonly string[]>;
    excludedPeople: readonly string[];
    showTasks: boolean;
    showMealPlan: boolean;
    showWeather: boolean;
    softEventColors: boolean;
    suggestions: readonly string[] | undefined;
    colors: Record<string, string>;
    weekViewDays: readonly number[];
    weekViewLayout: 'default' | 'compact';
  };
  taskStatus: string;
  emojiHistory: readonly EmojiRecord[];
  featureFlags: { 'hello world': boolean; 'tarvo inbox': boolean };
  lists: Record<string, ListSettings>;
  showFolderColorSidebar: boolean;
  todosScreen: {
    dateRange: string | null | undefined;
    sortType: string;
    userIds: readonly string[] | undefined;
    status: string;
    showFolderColors: boolean;
    defaultOwnerId: string | undefined;
  };
  inAppReviewSettings: {
    reviewRequestCount: number;
    requestReviewAfterDate: string | null;
    numAppOpensWithinTimeFrame: number;
  };
  previouslyUsedColors: Record<string, string>;
  weather: {
    temperatureUnit: 'F' | 'C';
    previousLocations: readonly WeatherLocation[];
    calendarLocation: WeatherLocation | undefined;
    widgets: Record<string, WeatherLocation>;
  };
  navigationSortOrder: readonly string[];
  currency: string;
  defaultLists: {
    events: DefaultList | undefined;
    tasks: DefaultList | undefined;
    mealplan: DefaultList | undefined;
    recipebox: DefaultList | undefined;
  };
  defaultFolderTasks: string | undefined;
  defaultFolderEvents: string | undefined;
  collaboratingUserColors: Record<string, string>;
  coverPhotos: { shuffle: 'on' | 'off' };
  dashboard: {
    findTabView: string;
    findTabToolShortcut: string;
    folders: { sortBy: string; photoSize: string; layout: string };
    tools: { sortBy: string };
    favorites: { sortBy: string };
  };
  search: { history: readonly string[] };
}

export const DEFAULT_TAB_ORDER = ['Calendar', 'Todos', 'Add', 'MessagesStack', 'Folders'] as const;

export function defaultSettings(educationShown: boolean): Settings {
  return {
    migrationOmissionKeys: [],
    education: Object.fromEntries(
      EDUCATION_TOPICS.map((topic) => [topic, { show: educationShown }]),
    ) as Settings['education'],
    tarvoIntroVideoSettings: { seen: false, liked: false, disliked: false },
    translatedColorValues: {},
    unseenExternalChatIds: [],
    calendar: {
      weekStartsOn: 0,
      calendarView: 'side-by-side-day',
      excludedCalendars: {
        internal: [],
        google: [],
        apple: [],
        live_connect: [],
        exchange: [],
        office365: [],
        teamsnap: [],
      },
      excludedFolders: {},
      excludedPeople: [],
      showTasks: true,
      showMealPlan: true,
      showWeather: false,
      softEventColors: true,
      suggestions: undefined,
      colors: {},
      weekViewDays: [...weekdayIndices],
      weekViewLayout: 'default',
    },
    taskStatus: 'incomplete',
    emojiHistory: [],
    featureFlags: { 'hello world': false, 'tarvo inbox': false },
    lists: {},
    showFolderColorSidebar: true,
    todosScreen: {
      dateRange: null,
      sortType: 'due_date',
      userIds: undefined,
      status: 'pending',
      showFolderColors: true,
      defaultOwnerId: undefined,
    },
    inAppReviewSettings: {
      reviewRequestCount: 0,
      requestReviewAfterDate: null,
      numAppOpensWithinTimeFrame: 0,
    },
    previouslyUsedColors: {},
    weather: { temperatureUnit: 'F', previousLocations: [], calendarLocation: undefined, widgets: {} },
    navigationSortOrder: [...DEFAULT_TAB_ORDER],
    currency: 'USD',
    defaultLists: { events: undefined, tasks: undefined, mealplan: undefined, recipebox: undefined },
    defaultFolderTasks: undefined,
    defaultFolderEvents: undefined,
    collaboratingUserColors: {},
    coverPhotos: { shuffle: 'off' },
    dashboard: {
      findTabView: 'folders',
      findTabToolShortcut: 'recently_used',
      folders: { sortBy: 'most_recent', photoSize: '16:9', layout: 'flexible' },
      tools: { sortBy: 'most_recent' },
      favorites: { sortBy: 'created_at' },
    },
    search: { history: [] },
  };
}

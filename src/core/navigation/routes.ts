// Every route of the app with its parameters, whichever navigator holds it. A screen opens another by these names.
import type { ToolKind } from '@/core/config/toolKinds';
import type { ReminderFormValues } from '@/core/reminders/folderReminder';
import type { WeatherLocation } from '@/core/state/settingsDefaults';
import type {
  ListTypeEnum,
  MealPlanItemDataFragment,
  PendingRecipeDataFragment,
  Source,
  StackItemTypeEnum,
} from '@/graphql/operations.generated';

type ToolRoute = { listId: string; externalChatId?: string; autofocus?: boolean };
type RecipeBoxRoute = { externalChatId: string; listId: string };
/** The list is a recipe box, or the meal plan for which a recipe is looked for. */
type MealRoute = RecipeBoxRoute & {
  date?: string;
  /** The meal that is changed. */
  item?: MealPlanItemDataFragment | undefined;
};
type RecipeRoute = MealRoute & {
  recipeId?: string;
  pendingRecipe?: PendingRecipeDataFragment;
  variant?: string;
  disableEditing?: boolean;
};
type WeatherRoute = { widgetId?: string; location?: WeatherLocation };

export type DefaultListKind = 'events' | 'tasks' | 'mealplan' | 'recipebox';

type Screens = {
  // Dashboard tabs
  Calendar: { date?: string; view?: string } | undefined;
  Todos: { option?: string } | undefined;
  ChatList: undefined;
  Folders: undefined;

  // A folder and its tools
  Folder: { externalChatId?: string; listId?: string } | undefined;
  StackDisplay: { stackId: string; externalChatId: string };
  Note: { id: string; externalChatId?: string; autofocus?: boolean; openAIPromptOnMount?: boolean };
  MealPlan: ToolRoute & { selectedDate?: string };
  ShoppingList: ToolRoute;
  RecipeCollection: ToolRoute;
  CheckList: ToolRoute;
  TodoList: ToolRoute;
  EventsList: ToolRoute;
  ExpenseTracker: ToolRoute;
  ChatNavigator: { externalChatId: string };
  Chat: { externalChatId?: string } | undefined;
  Thread: { externalChatId?: string } | undefined;
  RearrangeTools: { stackId?: string; externalChatId?: string };
  AddTools: { stackId?: string; externalChatId?: string } | undefined;
  FolderPicker: { itemId: string; toolType: StackItemTypeEnum; externalChatId: string };
  QuickAddShoppingList: { listId: string; discussionId: string };
  GenerateAIPrompt: { itemId: string; promptType: StackItemTypeEnum; externalChatId: string };

  // Folders around them
  FolderTemplates: { headerVariant?: 'modalCenteredTitle' } | undefined;
  ArchivedFolders: undefined;
  RearrangeFolders: undefined;
  NewFolder: undefined;
  PreparingFolder: { externalChatId: string };
  /** Saved, it leads into the folder, or back to the screen that needs one. */
  AddFolder: { isNeeded: true } | undefined;
  EditFolder: { externalChatId: string };
  FolderReminder:
    | {
        externalChatId?: string;
        /** Of the form that opens the screen; with the time as text. */
        reminderInputOverride?: Omit<ReminderFormValues, 'time'> & { time: string };
      }
    | undefined;
  AddTool: { externalChatId?: string; stackId?: string } | undefined;
  ToolFolderSelect: { tool: ToolKind; openAIPromptOnMount?: boolean };
  Starred: undefined;
  RearrangeStarred: undefined;
  ChooseDefaultList: { type: DefaultListKind; setDefaultOnly?: boolean; [passedOn: string]: unknown };

  // List items
  EditListItem: { id: string; listId: string; listType: ListTypeEnum };
  SectionPicker: { value: string; listId: string; discussionId: string };
  SelectListItemCategory: { listId: string; sectionName?: string | null };
  SelectMeasurement: { measurement?: string | null } | undefined;

  // Pickers and viewers
  UserSelector: {
    /** Ids, joined by commas. */
    value: string;
    /** Only the members of this folder can be chosen. */
    selectedDiscussionId?: string;
    minSelectedUsers?: number;
  };
  TopicPicker: { value: string | undefined };
  ListPicker: { value: string | null; discussionId: string; listType: ListTypeEnum };
  GooglePlacesPicker: undefined;
  OccurrencePicker: {
    occurringOn: string;
    rruleString?: string | undefined;
    /** Of what repeats already. */
    firstDay?: string | undefined;
    /** From where its further occurrences are counted, unless from where it starts. */
    openedDay?: string | undefined;
  };
  EmojiPicker: { emoji?: string; onCompleteEventName?: string } | undefined;
  CustomColorPicker: { selectedColor?: string; onCompleteEventName: 'selectBackgroundColor'; emoji?: string };
  ImageCropper: { imageId?: string; url: string; isSignedURL?: boolean; uuid: string };
  CoverPhotoViewer: undefined;
  WebView: {
    uri: string;
    header?: string;
    incognito?: boolean;
    screenHeaderVariant?: string;
    onNavigationStateChange?: (page: { url: string; loading: boolean }) => void;
  };

  // The first steps of a new account
  ConfirmUserAccountOnboarding: undefined;
  EditEmailAddress: undefined;
  ProfileSetup: undefined;
  AllowNotifications: undefined;
  ConnectCalendar: undefined;

  // People and settings
  ReviewInvite: undefined;
  Permissions: { externalChatId?: string; selectedUserIds?: readonly string[] } | undefined;
  Invite: { externalChatId?: string } | undefined;
  ConfirmUserAccount: undefined;
  EditProfile: undefined;
  ConfirmDeleteAccount: undefined;
  CustomizeNavigation: undefined;
  /** Without a variant, the default of all expense sheets. */
  PreferredCurrency: { variant?: 'default' | 'list'; currency?: string } | undefined;
  ConnectEmail: undefined;
  NotificationSettings: undefined;
  Family: undefined;
  FamilyMemberDetails: { id: string };
  AddFamily: undefined;
  AddFamilyMemberProfile: undefined;
  EditFamilyMemberProfile: { id: string };
  JoinFamily: undefined;
  GettingStarted: undefined;
  Ai: undefined;
  AffiliateProgram: undefined;

  // For the staff
  FeatureFlags: undefined;
  DebugInfo: undefined;
  GraphQLCacheDisplay: undefined;
  Console: undefined;
  NetworkLog: undefined;
  RefreshToken: undefined;
  EducationSettingsInfo: undefined;
  TestPushNotification: undefined;
  TestInAppNotification: undefined;
  VideoTest: undefined;
  VideoPlaylistTest: undefined;
  DraggableFlatListTest: undefined;
  RecipeImportTest: undefined;
  RecipeSchemaViewer: { url: string };

  // Calendar, events, tasks
  Calendars: undefined;
  CalendarDetails: { providerName: Source };
  People: undefined;
  DaysOfTheWeek: undefined;
  CalendarCompareView: undefined;
  ChooseDay: { fieldId: number; selectedDay: string };
  ChooseFamily: { fieldId: number; selectedUserIds: readonly string[] };
  AddTask:
    | {
        listId?: string;
        externalChatId?: string;
        /** Its due day and time. */
        dateISO?: string;
        userIds?: readonly string[];
        showToastOnAdd?: boolean;
      }
    | undefined;
  EditOneOffTask: { taskId: string; discussionId?: string; listId?: string | null; fromCalendar?: boolean };
  EditRecurringTask: {
    taskScheduleId: string;
    /** The moment at which the occurrence starts. */
    taskScheduleStartISO?: string;
    discussionId?: string;
    listId?: string | null;
    fromCalendar?: boolean;
  };
  AddEvent:
    | {
        date?: string;
        allDay?: boolean;
        listId?: string;
        externalChatId?: string;
        userIds?: readonly string[];
        showToastOnAdd?: boolean;
        /** Where the user started. */
        from?: string;
      }
    | undefined;
  EditEvent: {
    /** With `instanceStart` it is the id of a series. */
    eventId: string;
    /** The moment at which the occurrence starts. */
    instanceStart?: string;
    isAllDay?: boolean;
  };
  AttendeeSelector: {
    eventId: string;
    instanceStart?: string | undefined;
    isAllDay?: boolean | undefined;
    /** Ids and addresses, joined by commas. */
    usersValue: string;
    externalAttendeesValue: string;
    selectedDiscussionId?: string | undefined;
  };
  EventDetails: { eventId: string; isAllDay?: boolean; instanceStart?: string };

  // Recipes and meal plans
  /** The first of the steps. */
  Diet: RecipeBoxRoute & {
    /** False while the preferences are set for the first time. */
    hasSavedPreferences?: boolean;
  };
  MealPlanPreferencesIntro: { listId: string; externalChatId: string };
  MealPlanPreferencesSuccess: { externalChatId: string };
  MealPlanReminder: RecipeBoxRoute;
  MealPlanDetails: { date: string; listId: string };
  AIMealPlanPrompt: { externalChatId: string; listId: string };
  SuggestedRecipes: RecipeBoxRoute & { prompt: string };
  RecipeURLViewer: { variant?: string; recipeLink: string };
  AddRecipe: RecipeBoxRoute & { importedRecipe?: object };
  EditRecipe: RecipeBoxRoute & { recipeId: string };
  MeasurementPicker: { measurement?: string | null } | undefined;
  CategoryPicker: RecipeBoxRoute & { selectedCategoryId?: string | undefined };
  RecipeDetailsNavigator: RecipeRoute;
  Import: MealRoute;
  RecipeDetails: RecipeRoute;
  RecipeIngredientsContent: RecipeRoute;
  RecipeDirectionsContent: RecipeRoute;
  RecipeDetailsContent: RecipeRoute;
  AddToMealPlan: MealRoute;
  MealPlanItemDateSelector: MealRoute;
  AddToShoppingList: {
    externalChatId: string;
    recipeId?: string;
    listId?: string;
    mealPlanItemIds?: readonly string[];
  };
  EditRecipeCategories: RecipeBoxRoute;
  ChooseTarvoZuntoFolder: undefined;

  // Inbox, search, weather, education
  /** Of everything, or in the stack of recipes of the recipe boxes. */
  Search: MealRoute | undefined;
  ActivityFeed: undefined;
  TarvoUpdateDetails: { tarvo_update_id?: string; id?: string };
  TaskDiscussion: { taskId: string; instanceStart?: string; externalChatId: string };
  EventDiscussion: { eventId: string; instanceStart?: string; externalChatId: string };
  PlanParticipants: { externalChatId: string };
  WeatherForecastDetails: WeatherRoute;
  WeatherLocationPicker: WeatherRoute;
  PinnedWeatherForecastDetails: WeatherRoute;
  PinnedWeatherLocationPicker: WeatherRoute;
  TarvoIntroPlaylist: { externalChatId: string };
};

/** Routes that hold screens of their own, and open with one of them. */
type StackName =
  | 'Dashboard'
  | 'MessagesStack'
  | 'FolderForm'
  | 'FolderReminderFormStack'
  | 'AddToolNavigator'
  | 'StarredNavigator'
  | 'ListItemFormNavigator'
  | 'InviteStack'
  | 'SettingsStack'
  | 'CalendarSettingsStack'
  | 'TaskForm'
  | 'EventForm'
  | 'MealPlanPreferencesNavigator'
  | 'MealPlanReminderFormNavigator'
  | 'SuggestedRecipesNavigator'
  | 'RecipeForm'
  | 'RecipeSearch'
  | 'Form';

export type RouteName = keyof Screens | StackName | 'Discussion';

/** A screen inside its stack, with what it needs. */
export type NestedScreen<Name extends RouteName = RouteName> = {
  [Screen in Name]: Screen extends keyof Screens
    ? undefined extends Screens[Screen]
      ? { screen: Screen; params?: Screens[Screen] }
      : { screen: Screen; params: Screens[Screen] }
    : { screen: Screen; params?: Routes[Screen] };
}[Name];

export type Routes = Screens & { [Stack in StackName]: NestedScreen | undefined } & {
  /** The stack of a folder and its tools. */
  Discussion:
    | ({ externalChatId?: string; listId?: string } & (
        | NestedScreen
        | { screen?: undefined; params?: undefined }
      ))
    | undefined;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends Routes {}
  }
}

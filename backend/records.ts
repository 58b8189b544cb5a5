// What the store keeps. Dates are "yyyy-MM-dd", moments are ISO 8601 texts in UTC; null stands for "none".
import type {
  ActivityActionTypeEnum,
  ActivityItemTypeEnum,
  ActivityReactionTypeEnum,
  AttendeeStatusEnum,
  DiscussionTypeEnum,
  ImageDestinationType,
  InviteTokenStatusTypeEnum,
  ListTypeEnum,
  MealCategoryType,
  NotifyType,
  Source,
  TaskStatus,
  WidgetTypeEnum,
} from './enums.generated.ts';

type Id = string;
type Day = string;
type Moment = string;

export interface SortState {
  /** The keys of the items that somebody has put in an order of their own. */
  order: string[];
  version: number;
  updatedAt: Moment | null;
  updatedById: Id | null;
}

export interface Person {
  id: Id;
  uuid: string;
  firstName: string | null;
  lastName: string | null;
  avatarUrl: string | null;
  addedAt: Moment;
  /** A profile-only person has no e-mail address and no password, and belongs to a family. */
  email: string | null;
  passwordHash: string | null;
  createdById: Id | null;
  emailConfirmed: boolean;
  onboarded: boolean;
  /** Of a profile only: `belonging.ts` knows the families of others. */
  familyId: Id | null;
  /** Those whose invitations they have accepted. */
  hostIds: Id[];
  timeZone: string;
  /** Until they have said it themselves, they read what the maker of their family has. */
  foldersHeaderTitle: string | null;
  defaultTarvoZuntoDiscussionId: Id | null;
  pushNotificationSetting: Record<string, boolean>;
  todoSort: SortState;
  /** Sees the screens for the makers of the app. */
  employee?: boolean;
  /** May switch on what is still being built. */
  featureFlag?: boolean;
  /** A member of the demo family, who signs in by a tap while the demo is on. */
  demo?: boolean;
}

export interface FamilyRecord {
  id: Id;
  name: string | null;
  /** Owns it, as somebody owns a folder. */
  makerId: Id;
}

export interface Folder {
  id: Id;
  identifier: string;
  type: DiscussionTypeEnum;
  name: string;
  externalChatId: string;
  background: string | null;
  description: string | null;
  chatEnabled: boolean;
  ownerId: Id;
  createdAt: Moment;
  editedAt: Moment;
  archivedAt: Moment | null;
  /** A new id for each new picture. */
  coverPhoto: { id: Id; key: string | null; mobileKey: string | null } | null;
  /** With the clock on which it was set. */
  reminder: { rrule: string; body: string; userIds: Id[]; timeZone?: string } | null;
  todoSort: SortState;
  aiToolsCreatedAt: Moment | null;
  aiChatDescription: string | null;
  /** Names of guides. */
  educationVideos: string[];
  /** Counts what happens in the chat: each new message and each change of one takes the next number. */
  chatNumber: number;
}

/** One person's place in one folder. */
export interface Membership {
  id: Id;
  folderId: Id;
  personId: Id;
  joinedAt: Moment;
  /** The folder's place in the person's own order. */
  sortOrder: number;
  usedAt: Moment;
  seenAddFamily: boolean;
  seenSuggestedTools: boolean;
  seenInvitePeople: boolean;
  /** Chat messages up to this number are read. */
  readNumber: number;
}

export interface ChatMessage {
  /** Made by the app that sends the message. */
  id: Id;
  folderId: Id;
  /** Null for what the chat itself says, such as who has joined. */
  personId: Id | null;
  text: string;
  attachments: ChatAttachment[];
  sentAt: Moment;
  /** The message's place among the others, counted by the folder's `chatNumber`. */
  number: number;
  /** The `chatNumber` of its last change. */
  change: number;
  /** The message that this one replies to. */
  threadId: Id | null;
  reactions: { personId: Id; kind: string }[];
  edited: boolean;
  deleted: boolean;
}

export interface ChatAttachment {
  key: string;
  name: string;
  size: number;
  kind: 'image' | 'video' | 'file';
  width: number | null;
  height: number | null;
}

export interface StackRecord {
  id: Id;
  folderId: Id;
  name: string | null;
  sortOrder: number;
  /** True for a subfolder; any other stack only wraps one tool. */
  manuallyCreated: boolean;
}

interface ToolRecord {
  id: Id;
  folderId: Id;
  stackId: Id;
  /** The tool's place within its stack. */
  sortOrder: number;
  name: string | null;
  createdAt: Moment;
  createdById: Id;
  editedAt: Moment;
  aiGeneratingAt: Moment | null;
  aiDescription: string | null;
  emptyStateCopy: string | null;
}

export interface ListRecord extends ToolRecord {
  kind: ListTypeEnum;
  /** What only some kinds have: a budget, a currency, a meal plan's days. */
  metadata: Record<string, unknown>;
  reminderUserIds: Id[];
  /** The clock on which a meal plan's reminder was set. */
  reminderTimeZone?: string;
  preference: MealPreference | null;
}

export interface MealPreference {
  id: Id;
  diet: string[];
  allergies: string[];
  dislikes: string[];
  numberOfAdults: number;
  numberOfChildren: number;
}

export interface NoteRecord extends ToolRecord {
  kind: 'Note';
  emoji: string | null;
  body: string;
  version: number;
  /** Nobody, when the assistant has written last. */
  editedById: Id | null;
}

export interface NoteVisit {
  id: Id;
  noteId: Id;
  personId: Id;
  openedAt: Moment | null;
  editedAt: Moment | null;
}

export interface WidgetRecord extends ToolRecord {
  kind: 'Widget';
  type: WidgetTypeEnum;
  metadata: string | null;
}

export interface SectionRecord {
  id: Id;
  listId: Id;
  name: string;
  position: number;
}

/** What one person does with one tool: starred, and when last used. */
export interface ToolMark {
  id: Id;
  personId: Id;
  toolId: Id;
  favorite: boolean;
  favoriteAt: Moment | null;
  sortOrder: number;
  usedAt: Moment;
}

/** What people fill in for a to-do, repeating or not. */
export interface TodoDetails {
  name: string;
  emoji: string | null;
  description: string | null;
  location: string | null;
  sectionId: Id | null;
  assigneeIds: Id[];
  minutesBefore: number[];
  notifyType: NotifyType | null;
}

/** A to-do, a checklist or shopping item, an expense, a meal or a recipe: a row of a list. */
export interface Item extends TodoDetails {
  id: Id;
  listId: Id;
  folderId: Id;
  /** The place among the rows of the list; smaller comes first. */
  sortOrder: number;
  status: TaskStatus;
  completedAt: Moment | null;
  /** A timed to-do has a moment; one for a whole day has startDate and endDate, the day after its last. */
  occurringOn: Moment | null;
  startDate: Day | null;
  endDate: Day | null;
  numberOf: string | null;
  measurement: string | null;
  amount: number | null;
  /** The repeating to-do that this one is an occurrence of; its moment then counts as that series counts. */
  scheduleId: Id | null;
  /** The day of a series that it was made of, whatever has become of it since: see `dayId`. */
  standsFor: string | null;
  meal: { category: MealCategoryType; recipeId: Id | null; recipeLink: string | null } | null;
  recipe: RecipeFields | null;
  createdAt: Moment;
  createdById: Id;
}

export interface RecipeFields {
  photoUrl: string | null;
  ingredients: string | null;
  directions: string | null;
  servings: string | null;
  prepTime: string | null;
  cookTime: string | null;
  totalTime: string | null;
  mainIngredient: string | null;
  cuisine: string | null;
  recipeLink: string | null;
  notes: string | null;
  tags: string[];
}

export interface PendingRecipe {
  id: Id;
  listId: Id;
  name: string;
  recipe: RecipeFields;
}

/** A repeating to-do. */
export interface Schedule extends TodoDetails {
  id: Id;
  listId: Id;
  folderId: Id;
  sortOrder: number;
  originalOccurringOn: Moment | null;
  originalStartDate: Day | null;
  originalEndDate: Day | null;
  /** Without the "RRULE:" in front. */
  rrule: string;
  /** The clock on which the rule was made: its days are those there. */
  timeZone: string;
  /** The starts of the occurrences that are left out: deleted, changed on their own, or done. */
  exdates: string[];
  createdAt: Moment;
  createdById: Id;
}

/** What people fill in for an event, repeating or not. */
export interface EventDetails {
  name: string;
  emoji: string | null;
  description: string | null;
  location: string | null;
  folderId: Id | null;
  listId: Id | null;
  userIds: Id[];
  /** Those of its people who were asked to come from outside its folder. */
  invitedIds: Id[];
  minutesBefore: number[];
  notifyType: NotifyType | null;
  background: string | null;
  externalAttendees: Attendee[];
}

interface EventFields extends EventDetails {
  id: Id;
  createdById: Id;
  source: Source;
  /** The outside calendar that the event comes from. */
  calendarId: Id | null;
  /** The event's page in that calendar. */
  externalUrl: string | null;
  createdAt: Moment;
}

export interface Attendee {
  id: Id;
  /** Opens this one invitation. */
  token: string;
  email: string;
  status: AttendeeStatusEnum;
  responseComment: string | null;
  /** The other time that the person has proposed, and how to say it. */
  proposedStart: Moment | null;
  counterHumanized: string | null;
}

export interface EventRecord extends EventFields {
  occurringOn: Moment | null;
  endingOn: Moment | null;
  startDate: Day | null;
  endDate: Day | null;
  seriesId: Id | null;
  /** The day of a series that it was made of, wherever it was moved since: see `dayId`. */
  standsFor: string | null;
}

/** A repeating event. */
export interface EventSeries extends EventFields {
  originalOccurringOn: Moment | null;
  originalEndingOn: Moment | null;
  originalStartDate: Day | null;
  originalEndDate: Day | null;
  rrule: string | null;
  timeZone: string;
  exdates: string[];
}

/** A calendar service that somebody has connected, one of each kind. */
export interface CalendarAccount {
  id: Id;
  personId: Id;
  source: Source;
  /** Who else sees its events. */
  sharedWithIds: Id[];
}

/** A calendar of such a service. */
export interface OutsideCalendar {
  id: Id;
  accountId: Id;
  name: string;
  color: string;
  shown: boolean;
  /** Where it is read anew; null for what came as a file. */
  address: string | null;
  /** When it was last read, or should have been. */
  checkedAt: Moment;
  /** Since when the address can't be read. */
  unreadSince: Moment | null;
  /** How long its file was when it last came without its end. */
  brokenOffAt: number | null;
  /** Events that repeat in a way that isn't known here, so that only the first one is shown. */
  cutShort: string[];
}

export interface ActivityRecord {
  id: Id;
  folderId: Id;
  actorId: Id;
  actionType: ActivityActionTypeEnum;
  itemType: ActivityItemTypeEnum;
  listId: Id | null;
  /** Where `actionType` has no word for it. */
  verb?: 'archived' | 'moved';
  /** The folder to which something was moved. */
  movedToId?: Id;
  /** Several when somebody did the same to several things in one go. */
  items: { id: Id; itemId: Id | null; name: string }[];
  createdAt: Moment;
  readBy: Id[];
  reactions: { id: Id; personId: Id; type: ActivityReactionTypeEnum }[];
}

export interface UpdateRecord {
  id: Id;
  title: string;
  shortDescription: string;
  description: string;
  titleImage: string | null;
  image: string | null;
  imageDestinationType: ImageDestinationType | null;
  imageDestinationUrl: string | null;
  buttonText: string | null;
  buttonUrl: string | null;
  date: Moment;
  readBy: Id[];
}

/** A picture of a family. */
export interface PhotoRecord {
  id: Id;
  familyId: Id;
  createdById: Id;
  key: string;
  mobileKey: string | null;
  cover: boolean;
  createdAt: Moment;
}

/** A stored file. Its bytes lie in the files folder under the id, never under a name from outside. */
export interface Upload {
  id: Id;
  key: string;
  contentType: string;
  personId: Id;
  /** Where something shows it. */
  folderIds: Id[];
  public: boolean;
  createdAt: Moment;
  stored: boolean;
}

export interface Invite {
  id: Id;
  token: string;
  senderId: Id;
  folderIds: Id[];
  status: InviteTokenStatusTypeEnum;
  createdAt: Moment;
  answeredById?: Id;
}

export interface DeviceRecord {
  id: Id;
  personId: Id;
  pushToken: string;
}

export interface ShortLink {
  id: Id;
  longUrl: string;
}

/** A signed-in app. Tokens are kept as hashes. Each refresh makes a new record in the same chain. */
export interface Session {
  id: Id;
  chainId: Id;
  personId: Id;
  accessHash: string;
  refreshHash: string;
  issuedAt: Moment;
  /** Stays good for a while after that, since several refreshes may come at once. */
  replacedAt: Moment | null;
}

/** An authorisation code on its way to becoming a session. */
export interface Grant {
  id: Id;
  personId: Id;
  codeHash: string;
  codeChallenge: string;
  redirectUri: string;
  clientId: string;
  expiresAt: Moment;
}

export interface ConfirmationCode {
  id: Id;
  personId: Id;
  email: string;
  codeHash: string;
  sentAt: Moment;
}

/** A random key of this installation. */
export interface Secret {
  id: 'files' | 'realtime' | 'devices';
  value: string;
}

export interface WebviewToken {
  id: Id;
  personId: Id;
  /** The sign-in that it ends with. */
  chainId: Id;
  tokenHash: string;
  expiresAt: Moment;
}

/** A subscription of an app. Its id is the name of the channel that carries the results. */
export interface SubscriptionRecord {
  id: Id;
  personId: Id;
  /** The sign-in that it ends with. */
  chainId: Id | null;
  topic: 'folders' | 'tools' | 'lists' | 'notes' | 'calendars';
  document: string;
  variables: Record<string, unknown>;
  operationName: string | null;
  baseUrl: string;
  /** When a client was last known to listen. */
  usedAt: Moment;
}

/** What the assistant has been asked to write and hasn't written yet. */
export interface AiRequest {
  id: Id;
  /** A tool, or a new folder. */
  targetId: Id;
  personId: Id;
  prompt: string;
}

/** A name that was once given to an item of a folder, for suggestions. */
export interface UsedName {
  id: Id;
  folderId: Id;
  kind: 'todo' | 'recurring' | 'checklist' | 'shopping';
  name: string;
  sectionName: string | null;
  count: number;
}

/** A request that may come again, as its answer may have been lost. */
export interface Try {
  /** A mark of its person and its retry key. */
  id: Id;
  /** What it made or changed; null for what it deleted. */
  recordId: Id | null;
  /** A mark of what it said in each field. */
  asked: Record<string, string>;
  /** The lists that it gave: what differs in a corrected one is added and taken out. */
  lists?: Record<string, unknown>;
  arrivedAt: Moment;
}

export interface Records {
  people: Person;
  families: FamilyRecord;
  folders: Folder;
  memberships: Membership;
  messages: ChatMessage;
  stacks: StackRecord;
  lists: ListRecord;
  notes: NoteRecord;
  noteVisits: NoteVisit;
  widgets: WidgetRecord;
  sections: SectionRecord;
  toolMarks: ToolMark;
  items: Item;
  pendingRecipes: PendingRecipe;
  schedules: Schedule;
  events: EventRecord;
  eventSeries: EventSeries;
  calendarAccounts: CalendarAccount;
  outsideCalendars: OutsideCalendar;
  activities: ActivityRecord;
  updates: UpdateRecord;
  photos: PhotoRecord;
  uploads: Upload;
  invites: Invite;
  devices: DeviceRecord;
  shortLinks: ShortLink;
  sessions: Session;
  grants: Grant;
  confirmationCodes: ConfirmationCode;
  secrets: Secret;
  webviewTokens: WebviewToken;
  subscriptions: SubscriptionRecord;
  usedNames: UsedName;
  aiRequests: AiRequest;
  tries: Try;
}

export type Tool = ListRecord | NoteRecord | WidgetRecord;

// All state that several screens share and that lives neither on the server nor in the settings.
import { type ApolloClient, makeVar } from '@apollo/client';
import { format } from 'date-fns';
import type { ToolKind } from '@/core/config/toolKinds';
import type {
  AuthenticatedUserInfoFragment,
  MealCategoryType,
  MealPlanItemDataFragment,
} from '@/graphql/operations.generated';

export interface TokenResponse {
  accessToken: string;
  refreshToken?: string;
  tokenType?: string;
  expiresIn?: number;
  scope?: string;
  issuedAt?: number;
  /** Names the sign-in, however often its tokens are replaced. */
  session?: string;
}

export interface UnreadCounts {
  updates: number;
  activity: number;
  messages: number;
  badge: number;
}

export interface CalendarPerson {
  id: string;
  firstName: string | null;
  lastName: string | null;
  avatarUrl: string | null;
}

/** What was last tapped in the calendar. */
export interface CalendarDetails {
  display: 'item' | 'tasks' | 'meal-plan';
  items: readonly { id: string; key: string; type: string }[] | undefined;
  /** Whose to-dos they are. */
  user?: CalendarPerson;
  /** The day on which they were tapped. */
  startDate?: Date;
  key: string;
}

/** A column under "Compare days"; without a person nobody is chosen yet. */
export interface CompareColumn {
  user?: CalendarPerson;
  date: Date;
}

export interface PendingTool {
  tool: ToolKind;
  openAIPromptOnMount?: boolean;
}

export interface RecipeFlowContext {
  variant: 'viewFromRecipe' | 'addToMealPlan' | 'viewFromMealPlan';
  mealCategoryType: MealCategoryType | undefined;
  mealPlanListId?: string;
  mealPlanItem?: MealPlanItemDataFragment | undefined;
  showToastOnAdd?: boolean;
  createdNewRecipeCollection?: boolean;
}

interface PreferenceStep {
  isDirty: boolean;
  submit?: () => void;
}

const now = new Date();

export const reactiveLoggingInStatus = makeVar<'idle' | 'pending'>('idle');
export const reactiveTokenResponse = makeVar<TokenResponse>({ accessToken: '', refreshToken: '' });
export const reactiveAuthenticated = makeVar(false);
export const reactiveInviteToken = makeVar<string | null | undefined>(null);
export const reactiveApolloClient = makeVar<ApolloClient | undefined>(undefined);
export const reactiveIsMaintenanceMode = makeVar(false);
/** The last request found no connection. */
export const reactiveIsCutOff = makeVar(false);
export const reactiveCurrentUser = makeVar<AuthenticatedUserInfoFragment | undefined>(undefined);
export const reactiveCurrentUserId = makeVar<string | undefined>(undefined);
export const reactiveCurrentUserUnreadCounts = makeVar<UnreadCounts>({
  updates: 0,
  activity: 0,
  messages: 0,
  badge: 0,
});
export const reactiveSelectedChannelId = makeVar<string | undefined>('none');
export const reactiveLastSelectedTab = makeVar<string | undefined>(undefined);
export const reactiveAddModalOpen = makeVar(false);
/** A tool is on its way into the folder on screen. */
export const reactiveAddingTool = makeVar(false);
export const reactiveOptionMenuVisible = makeVar(false);
export const reactiveListInputFocused = makeVar(false);

export const reactiveSelectedDay = makeVar(format(now, 'yyyy-MM-dd'));
export const reactiveCalendarAnchorDay = makeVar(now);
export const reactiveCalendarViewableDateRange = makeVar<{ startDate: string; endDate: string } | undefined>(
  undefined,
);
export const INITIAL_CALENDAR_DETAILS: CalendarDetails = {
  display: 'item',
  items: undefined,
  key: 'initial_render',
};
export const reactiveTappedCalendarDetails = makeVar(INITIAL_CALENDAR_DETAILS);
export const reactiveCalendarItemBottomSheetHeight = makeVar(0);
export const reactiveCalendarHeaderDatePickerExpanded = makeVar(false);
export const reactiveCalendarCompareViewData = makeVar<readonly CompareColumn[]>([]);
export const reactiveCalendarHeaderLayout = makeVar({ x: 0, y: 0, width: 0, height: 0 });
export const reactiveInitialScrollPositionDay = makeVar(0);

export const reactiveOverdueAsOfDate = makeVar(now);
export const reactiveTodosScreenQueryVar = makeVar('user_id: sort:due_date status:pending -discussion_id:');
export const reactiveListQueryVar = makeVar<string | undefined>(undefined);
export const reactiveStackPreviewQueryData = makeVar<{
  query: string | undefined;
  mealPlanPreviewQuery: string | undefined;
}>({ query: undefined, mealPlanPreviewQuery: undefined });
export const reactiveDraggableFlatListActiveKey = makeVar<string | undefined>(undefined);
export const reactiveCreateTool = makeVar<PendingTool | undefined>(undefined);

export const reactiveSelectedMealPlanDate = makeVar(now);
export const reactiveRecipeFlowContext = makeVar<RecipeFlowContext>({
  variant: 'viewFromRecipe',
  mealCategoryType: undefined,
});
export const reactiveMealPlanPreferencesFormConfig = makeVar<
  Record<'Diet' | 'Allergies' | 'Dislikes' | 'Family', PreferenceStep>
>({
  Diet: { isDirty: false },
  Allergies: { isDirty: false },
  Dislikes: { isDirty: false },
  Family: { isDirty: false },
});
export const reactiveAddedPendingRecipeIds = makeVar<readonly string[]>([]);

export const reactiveExpenseTrackerFooterHeight = makeVar(0);
export const reactiveActiveExpenseRowId = makeVar<string | undefined>(undefined);
export const reactiveVideoPlayerIndex = makeVar(0);
export const reactiveVideoPlayerCompletion = makeVar(0);

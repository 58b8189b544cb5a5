import { localBackendAddress } from '@/platform/network/localBackend';
import { extra } from './buildConfig';

export const BUILD_TYPE = extra.buildType ?? 'production';
export const HOST = extra.tarvo?.authHost || localBackendAddress(extra.localBackendPort ?? 4100);
export const CLIENT_UUID = extra.tarvo?.authClientId ?? '';
export const GOOGLE_OAUTH_CLIENT_ID = extra.google?.oauthClientId?.android ?? '';
export const PUSHER_API_KEY = extra.pusher?.pusherApiKey ?? '';
export const IMGIX_DOMAIN = extra.imgix?.domain ?? '';
export const IMGIX_TOKEN = extra.imgix?.token ?? '';
export const SENTRY_DSN = extra.sentry?.dsn ?? '';
export const ANALYTICS_URL = extra.tarvo?.analyticsUrl ?? '';

const WEBSITE = extra.tarvo?.websiteUrl || HOST;
export const PROXY_HOST = extra.tarvo?.proxyHost || `${HOST}/proxy`;
/** Finds recipes on the web; the local backend brings a few pages of its own. */
export const SEARCH_HOST =
  extra.tarvo?.searchHost || (extra.tarvo?.authHost ? 'https://www.google.com' : `${HOST}/web`);
/** The partner that takes grocery orders. */
export const GROCERY_HOST = extra.tarvo?.groceryHost || HOST;
export const TERMS_OF_USE_URL = `${WEBSITE}/terms#Terms02`;
export const PRIVACY_POLICY_URL = `${WEBSITE}/privacy`;
export const SUPPORT_URL = `${WEBSITE}/support`;
export const SUPPORT_EMAIL = extra.tarvo?.supportEmail ?? '';
export const STORE_URL = extra.tarvo?.storeUrl ?? '';
export const YOUTUBE_URL = extra.tarvo?.videoGuidesUrl ?? '';
export const AFFILIATE_FORM_URL = extra.tarvo?.affiliateFormUrl || `${WEBSITE}/affiliate`;
/** Makes events of the letters that people forward. */
export const AI_EMAIL = extra.tarvo?.aiEmail ?? '';
export const GOOGLE_MAPS_URL_FOR_SEARCH = 'https://www.google.com/maps?q=';

const webview = (path: string, token: string) =>
  `${HOST}/webview/${path}?authenticated_webview_token=${token}`;
export const NYLAS_AUTHENTICATED_URI = (token: string) => webview('nylas_accounts/new', token);
export const GOOGLE_CAL_AUTHENTICATED_URI = (token: string) =>
  `${webview('auth', token)}&connecting_timed_calendar=true`;
export const CRONOFY_CAL_AUTHENTICATED_URI = (token: string, providerName: string) =>
  `${webview('cronofy_auth', token)}&provider_name=${providerName}&connecting_timed_calendar=true`;
export const TEAMSNAP_CAL_AUTHENTICATED_URI = (token: string) =>
  `${webview('teamsnap_auth', token)}&connecting_timed_calendar=true`;

export const DEFAULT_PAGINATION_SIZE = 25;
export const DEFAULT_PAGINATION_THRESHOLD = 2;
export const EXPENSE_LIST_PAGINATION_SIZE = 100;
export const MEAL_PLAN_PAGINATION_SIZE = 100;
export const RECIPE_COLLECTION_PAGINATION_SIZE = 100;

export const AI_GENERATING_TIMEOUT = 60_000;
export const USE_EFFECT_TIMEOUT = 750;
export const COVER_PHOTO_SWAP_INTERVAL_IN_SECONDS = 10;
export const DAYS_TO_SCHEDULE = 6;
export const TIME_FROM_WHICH_TO_SHOW_NON_COMPLETED_RECURRING_TASKS = new Date('2022-05-25T00:00:00Z');
export const MAX_COLLAPSED_DAY_VIEW_CALENDAR_ITEMS = 5;
export const MAX_IMAGE_UPLOAD_WIDTH = 1000;
export const IMAGE_SIGNING_URL = 'api/v1/file_signing';

export const DASHBOARD_BOTTOM_TAB_BAR_HEIGHT = 68;
export const DASHBOARD_HEADER_HEIGHT = 102;
export const NAVIGATION_HEADER_HEIGHT = 60;
export const NAVIGATION_MODAL_HEADER_HEIGHT = 80;
export const NAVIGATION_HEADER_BUTTON_HEIGHT = 36;
export const FORM_FIELD_ITEM_MIN_HEIGHT = 57;
export const DEFAULT_INPUT_HEIGHT = 56;
export const EDITOR_TOOLBAR_HEIGHT = 46;
export const BOTTOM_SHEET_HEIGHT = 242;
export const AVATAR_STRIP_AVATAR_FRAME_WIDTH = 58;
export const CALENDAR_DAY_SIZE = 26;
export const CALENDAR_LARGE_SURFACE_HEIGHT_BREAKPOINT = 1440;
export const CALENDAR_WEEK_VIEW_HOUR_HEIGHT_SMALL = 100;
export const CALENDAR_WEEK_VIEW_HOUR_HEIGHT_LARGE = 160;
export const FOLDER_COLOR_CHIP_HEIGHT = 120;
export const FOLDER_TILE_RATIO = 1.2;
export const COVER_PHOTO_HEADER_ASPECT_RATIO = '16:9';
export const MAX_COVER_PHOTO_HEADER_HEIGHT = 300;
export const MEAL_PLAN_LIST_HEADER_HEIGHT = 60;
export const MEAL_PLAN_RECIPE_ITEM_HEIGHT = 98;
export const MEAL_PLAN_MONTH_ITEM_HEIGHT = 91;
export const MEAL_PLAN_DAY_ITEM_HEIGHT = 77;
export const MEAL_PLAN_EMPTY_ITEM_HEIGHT = 81;
export const RECIPE_SEARCH_RESULT_HEIGHT = 80;
export const RECIPE_SEARCH_RESULT_IMAGE_WIDTH = 120;

/** How far a text may grow with the system's text size. */
export const FontScale = { Base: 1, Point1: 1.1, Point2: 1.2, Point3: 1.3, Point5: 1.5 } as const;

export const DEFAULT_TOOL_TITLE = 'Untitled';
export const FORM_ERROR =
  'Sorry, an error occurred when submitting this form. Please try refreshing your app.';
export const BACKWARDS_COMPATIBILITY_EMOJI = ' ';
export const TARVO_LOGO_SUBSTITUTE_EMOJI = 'tarvo_logo_substitute_emoji';
export const ACTIVITY_HEART_SUBSTITUTE_EMOJI = 'activity_heart_substitute_emoji';
export const SECTION_TITLE_PREFIX = 'section-title-';
export const ADD_FAMILY_CTA = 'add-family-cta';
export const UNASSIGNED_USER = {
  id: 'unassigned',
  firstName: 'Up For',
  lastName: 'Grabs',
  uuid: 'unassigned',
} as const;
export const OTHER_CATEGORY_ITEM = { id: 'other', name: 'Other' } as const;
export const DEFAULT_LIST_SETTINGS = {
  showCheckedItems: true,
  sortType: 'custom',
  showInstacartButton: true,
};

export const TARVO_DEFAULT_COLORS = [
  '#B8DEE5',
  '#E5ACA1',
  '#AED9CE',
  '#F2CEA9',
  '#D9B8C3',
  '#B8CCA3',
  '#F1E4CC',
] as const;
export const USER_AVATAR_COLORS = [
  '#AED9CE',
  '#E5ACA1',
  '#F2CEAA',
  '#B8CCA3',
  '#B8DEE5',
  '#D9B8C3',
  '#F1E4CC',
] as const;

export const ANDROID_USER_AGENT =
  'Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/125.0.6422.165 Mobile Safari/537.36';

/** For the web views that show recipe pages. */
export const WEBVIEW_DEFAULT_CONFIG = {
  contentMode: 'mobile',
  userAgent: ANDROID_USER_AGENT,
  incognito: true,
  originWhitelist: ['*'],
  allowsFullscreenVideo: false,
  allowsInlineMediaPlayback: true,
} as const;

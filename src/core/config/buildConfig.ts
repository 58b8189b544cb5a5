import Constants from 'expo-constants';

/** What the build may say; every key may be missing. */
interface Extra {
  buildType?: string;
  localBackendPort?: number;
  tarvo?: {
    authHost?: string;
    authClientId?: string;
    webAppHost?: string;
    proxyHost?: string;
    searchHost?: string;
    groceryHost?: string;
    supportEmail?: string;
    storeUrl?: string;
    websiteUrl?: string;
    videoGuidesUrl?: string;
    affiliateFormUrl?: string;
    aiEmail?: string;
    analyticsUrl?: string;
  };
  branchIOAppDomain?: string;
  google?: { oauthClientId?: { android?: string } };
  pusher?: { pusherApiKey?: string };
  imgix?: { domain?: string; token?: string };
  sentry?: { dsn?: string };
  eas?: { projectId?: string };
  forceShowEducation?: unknown;
}

const manifest = Constants.expoConfig;

export const APP_VERSION = manifest?.version;
export const BUILD_OWNER = manifest?.owner ?? '';
export const BUILD_SLUG = manifest?.slug ?? '';
export const extra: Extra = manifest?.extra ?? {};

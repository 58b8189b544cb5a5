import type { ExpoConfig } from 'expo/config';

const setting = (name: string) => process.env[name] ?? '';

const PAPER = '#FAF4E8';
const ANDROID_PACKAGE = 'app.tarvo';
const linkHosts = [setting('TARVO_WEB_APP_HOST'), setting('TARVO_LINK_DOMAIN')].filter(Boolean);

const config: ExpoConfig = {
  name: 'Tarvo',
  slug: 'tarvo',
  scheme: 'tarvo',
  version: '1.0.0',
  platforms: ['ios', 'android', 'web'],
  orientation: 'default',
  userInterfaceStyle: 'light',
  icon: './src/assets/app/icon.png',
  ios: {
    supportsTablet: true,
    bundleIdentifier: 'app.tarvo',
    associatedDomains: linkHosts.map((host) => `applinks:${host}`),
  },
  android: {
    package: ANDROID_PACKAGE,
    adaptiveIcon: { foregroundImage: './src/assets/app/adaptive-icon.png', backgroundColor: PAPER },
    // Reminders come on the minute only with one of these; which one depends on the version of the system.
    permissions: ['android.permission.SCHEDULE_EXACT_ALARM', 'android.permission.USE_EXACT_ALARM'],
    intentFilters: [
      // Google's sign-in page comes back to the name of the package.
      { action: 'VIEW', data: [{ scheme: ANDROID_PACKAGE }], category: ['BROWSABLE', 'DEFAULT'] },
      ...linkHosts.map((host) => ({
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host }],
        category: ['BROWSABLE', 'DEFAULT'],
      })),
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/app/favicon.png' },
  plugins: [
    ['./phoneSettings.ts', { server: setting('TARVO_HOST') }],
    ['expo-splash-screen', { image: './src/assets/app/splash-icon.png', backgroundColor: PAPER }],
    [
      'expo-notifications',
      { icon: './src/assets/app/notification-icon.png', color: '#D97F6C', defaultChannel: 'default' },
    ],
    [
      'expo-image-picker',
      {
        photosPermission: 'Choose photos for your folders, lists and family.',
        cameraPermission: 'Take photos for your folders, lists and family.',
        microphonePermission: false,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Show the weather where you are, and find places near you.',
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        locationFullAccuracyPermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'expo-audio',
      { microphonePermission: false, recordAudioAndroid: false, enableBackgroundPlayback: false },
    ],
  ],
  // What two late screens share gets a file of its own, instead of loading at the start.
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
  extra: {
    buildType: setting('TARVO_BUILD_TYPE') || 'development',
    // Without an address the app talks to the local backend, which it finds by itself.
    localBackendPort: Number(setting('TARVO_BACKEND_PORT') || 4100),
    tarvo: {
      authHost: setting('TARVO_HOST'),
      authClientId: setting('TARVO_CLIENT_ID') || 'tarvo-app',
      webAppHost: setting('TARVO_WEB_APP_HOST'),
      proxyHost: setting('TARVO_PROXY_HOST'),
      searchHost: setting('TARVO_SEARCH_HOST'),
      groceryHost: setting('TARVO_GROCERY_HOST'),
      supportEmail: setting('TARVO_SUPPORT_EMAIL') || 'support@tarvo.example',
      storeUrl: setting('TARVO_STORE_URL'),
      websiteUrl: setting('TARVO_WEBSITE_URL'),
      videoGuidesUrl: setting('TARVO_VIDEO_GUIDES_URL'),
      affiliateFormUrl: setting('TARVO_AFFILIATE_FORM_URL'),
      aiEmail: setting('TARVO_AI_EMAIL') || 'zunto@tarvo.example',
      analyticsUrl: setting('TARVO_ANALYTICS_URL'),
    },
    branchIOAppDomain: setting('TARVO_LINK_DOMAIN'),
    google: { oauthClientId: { android: setting('TARVO_GOOGLE_CLIENT_ID') } },
    pusher: { pusherApiKey: setting('TARVO_PUSHER_KEY') || 'tarvo-local' },
    imgix: { domain: setting('TARVO_IMAGE_CDN_DOMAIN'), token: setting('TARVO_IMAGE_CDN_TOKEN') },
    sentry: { dsn: setting('TARVO_CRASH_REPORT_DSN') },
    eas: { projectId: setting('TARVO_PUSH_PROJECT_ID') },
  },
};

export default config;

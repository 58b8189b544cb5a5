import type { ExpoConfig } from 'expo/config';

const setting = (name: string) => process.env[name] ?? '';

const PAPER = '#FAF4E8';

const config: ExpoConfig = {
  name: 'Tarvo',
  slug: 'tarvo',
  scheme: 'tarvo',
  version: '1.0.0',
  platforms: ['ios', 'android', 'web'],
  orientation: 'default',
  userInterfaceStyle: 'light',
  icon: './src/assets/app/icon.png',
  ios: { supportsTablet: true, bundleIdentifier: 'app.tarvo' },
  android: {
    package: 'app.tarvo',
    adaptiveIcon: { foregroundImage: './src/assets/app/adaptive-icon.png', backgroundColor: PAPER },
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/app/favicon.png' },
  plugins: [['expo-splash-screen', { image: './src/assets/app/splash-icon.png', backgroundColor: PAPER }]],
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
      groceryHost: setting('TARVO_GROCERY_HOST'),
      supportEmail: setting('TARVO_SUPPORT_EMAIL') || 'support@tarvo.example',
      storeUrl: setting('TARVO_STORE_URL'),
      websiteUrl: setting('TARVO_WEBSITE_URL'),
      videoGuidesUrl: setting('TARVO_VIDEO_GUIDES_URL'),
      affiliateFormUrl: setting('TARVO_AFFILIATE_FORM_URL'),
      analyticsUrl: setting('TARVO_ANALYTICS_URL'),
    },
    branchIOAppDomain: setting('TARVO_LINK_DOMAIN'),
    google: { oauthClientId: { android: setting('TARVO_GOOGLE_CLIENT_ID') } },
    pusher: { pusherApiKey: setting('TARVO_PUSHER_KEY') || 'tarvo-local' },
    stream: { streamApiKey: setting('TARVO_CHAT_KEY') },
    imgix: { domain: setting('TARVO_IMAGE_CDN_DOMAIN'), token: setting('TARVO_IMAGE_CDN_TOKEN') },
    sentry: { dsn: setting('TARVO_CRASH_REPORT_DSN') },
    eas: { projectId: setting('TARVO_PUSH_PROJECT_ID') },
  },
};

export default config;

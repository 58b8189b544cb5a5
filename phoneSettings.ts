// What the native projects of the app need beyond the settings that Expo knows.
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
  withInfoPlist,
} from 'expo/config-plugins';

/** The calendar apps that the app asks for: both systems answer only for schemes that a build declares. */
const CALENDAR_APPS = ['ms-outlook', 'teamsnap'];

const withCalendarApps: ConfigPlugin = (config) => {
  const links = [
    ...CALENDAR_APPS.map((scheme) => ({ 'android:scheme': scheme })),
    // The type is that of a moment; calendars answer for nothing less exact.
    {
      'android:scheme': 'content',
      'android:host': 'com.android.calendar',
      'android:mimeType': 'time/epoch',
    },
  ];
  const asked = withAndroidManifest(config, (project) => {
    const action = [{ $: { 'android:name': 'android.intent.action.VIEW' } }];
    project.modResults.manifest.queries.push({
      intent: links.map((link) => ({ action, data: [{ $: link }] })),
    });
    return project;
  });
  return withInfoPlist(asked, (project) => {
    project.modResults.LSApplicationQueriesSchemes = [...CALENDAR_APPS, 'calshow'];
    return project;
  });
};

const policy = (rule: string) => `<?xml version="1.0" encoding="utf-8"?>
<network-security-config>
  ${rule}
</network-security-config>
`;

/** Only a family's own server may do without a certificate. */
const withPlainHost: ConfigPlugin<string> = (config, host) => {
  const named = withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    application.$['android:networkSecurityConfig'] = '@xml/network_security_config';
    return project;
  });
  // While the app is developed, its code comes from a computer in the same network.
  const anyHost = '<base-config cleartextTrafficPermitted="true" />';
  const rules = {
    main: `<domain-config cleartextTrafficPermitted="true"><domain>${host}</domain></domain-config>`,
    debug: anyHost,
    debugOptimized: anyHost,
  };
  const allowed = withDangerousMod(named, [
    'android',
    async (project) => {
      for (const [build, rule] of Object.entries(rules)) {
        const folder = join(project.modRequest.platformProjectRoot, 'app/src', build, 'res/xml');
        await mkdir(folder, { recursive: true });
        await writeFile(join(folder, 'network_security_config.xml'), policy(rule));
      }
      return project;
    },
  ]);
  return withInfoPlist(allowed, (project) => {
    project.modResults.NSLocalNetworkUsageDescription = "Reach your family's own server.";
    project.modResults.NSAppTransportSecurity = {
      ...(project.modResults.NSAppTransportSecurity as object),
      NSExceptionDomains: { [host]: { NSExceptionAllowsInsecureHTTPLoads: true } },
    };
    return project;
  });
};

const withPhoneSettings: ConfigPlugin<{ server: string }> = (config, { server }) => {
  const asked = withCalendarApps(config);
  return server.startsWith('http://') ? withPlainHost(asked, new URL(server).hostname) : asked;
};

export default withPhoneSettings;

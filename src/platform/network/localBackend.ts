import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface SourceCode extends TurboModule {
  getConstants: () => { scriptURL: string };
}

/** The local backend runs on the machine that serves the app's code to the phone. A released app has its own code. */
export function localBackendAddress(port: number): string {
  const { scriptURL } = TurboModuleRegistry.getEnforcing<SourceCode>('SourceCode').getConstants();
  const [, host] = /^https?:\/\/([^/:]+)/.exec(scriptURL) ?? [];
  return host ? `http://${host}:${port}` : '';
}

import Constants from 'expo-constants';

/** The local backend runs on the machine that serves the app's code to the phone. */
export function localBackendAddress(port: number): string {
  const host = Constants.expoConfig?.hostUri?.split(':')[0];
  return host ? `http://${host}:${port}` : '';
}

import { openBrowserAsync } from 'expo-web-browser';

/** Opens a page above the app, once its address is there. */
export async function openWebPage(address: Promise<string>): Promise<boolean> {
  await openBrowserAsync(await address);
  return true;
}

import { dismissBrowser, openBrowserAsync } from 'expo-web-browser';

/** Opens a page above the app, once its address is there. */
export async function openWebPage(address: Promise<string>): Promise<boolean> {
  await openBrowserAsync(await address);
  return true;
}

/** Closes the page that was opened last, where the system lets an app do so. */
export async function closeWebPage(): Promise<void> {
  try {
    await dismissBrowser();
  } catch {}
}

let tab: Window | null = null;

/** Opens a page in a tab of its own, and tells whether the browser let it. It blocks a tab that opens after the press. */
export async function openWebPage(address: Promise<string>): Promise<boolean> {
  const opened = window.open('', '_blank');
  tab = opened;
  try {
    const url = await address;
    // The page, which may be anybody's, could else lead the app's own tab elsewhere.
    if (opened) opened.opener = null;
    opened?.location.replace(url);
    return opened !== null;
  } catch (error) {
    opened?.close();
    throw error;
  }
}

/** Closes the page that was opened last. */
export async function closeWebPage(): Promise<void> {
  tab?.close();
}

/** Opens a page in a tab of its own. Call it in the press itself: browsers block a tab that opens later. */
export async function openWebPage(address: Promise<string>): Promise<void> {
  const tab = window.open('', '_blank');
  try {
    const url = await address;
    if (tab) tab.location.replace(url);
    else window.location.assign(url);
  } catch (error) {
    tab?.close();
    throw error;
  }
}

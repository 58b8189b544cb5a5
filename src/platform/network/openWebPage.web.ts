/** Opens a page in a tab of its own, and tells whether the browser let it. It blocks a tab that opens after the press. */
export async function openWebPage(address: Promise<string>): Promise<boolean> {
  const tab = window.open('', '_blank');
  try {
    const url = await address;
    tab?.location.replace(url);
    return tab !== null;
  } catch (error) {
    tab?.close();
    throw error;
  }
}

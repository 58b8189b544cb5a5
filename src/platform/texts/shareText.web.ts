import type { ShareOutcome } from './shareText';

/** Where the browser has no share sheet, the text goes to the clipboard. */
export async function shareText(text: string): Promise<ShareOutcome> {
  if (!navigator.share) {
    await navigator.clipboard.writeText(text);
    return { action: 'copied' };
  }
  try {
    await navigator.share({ text });
    return { action: 'shared' };
  } catch (error) {
    if (error instanceof DOMException && error.name === 'AbortError') return { action: 'dismissed' };
    throw error;
  }
}

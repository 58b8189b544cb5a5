import type { ShareOutcome } from './shareText';

const wasDismissed = (error: unknown) => error instanceof DOMException && error.name === 'AbortError';

/**
 * Where the browser has no share sheet, or opens none so long after the press, the text goes to the clipboard. Pages
 * without https have neither.
 */
export async function shareText(text: string): Promise<ShareOutcome> {
  try {
    if (navigator.share) {
      await navigator.share({ text });
      return { action: 'shared' };
    }
  } catch (error) {
    if (wasDismissed(error)) return { action: 'dismissed' };
  }
  try {
    await navigator.clipboard.writeText(text);
    return { action: 'copied' };
  } catch {
    return { action: 'impossible' };
  }
}

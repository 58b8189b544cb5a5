import { selectAll } from 'css-select';
import { parseDocument } from 'htmlparser2';
import { fetchViaProxy } from '@/features/recipes/webImport/fetchViaProxy';

export interface ProbeResult {
  /** The page has data that a recipe may be read from. */
  valid: boolean;
  /** It was out of reach but through the proxy, or altogether. */
  withCors: boolean;
}

export async function testRecipeImport(url: string): Promise<ProbeResult> {
  const [text, isFromProxy = true] = await fetchViaProxy(url, undefined, false);
  if (!text) return { valid: false, withCors: true };
  const scripts = selectAll("script[type='application/ld+json']", parseDocument(text));
  return { valid: scripts.length > 0, withCors: isFromProxy };
}

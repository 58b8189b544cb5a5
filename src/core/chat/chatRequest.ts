import { HOST } from '@/core/config/constants';
import { Refusal } from '@/core/data/errors';
import { authHeaders } from '@/core/data/links';
import { freshenToken } from '@/core/session/session';

const LONGEST_REQUEST_MS = 30_000;
/** Of these the same request may succeed later. */
const PASSING = [401, 408, 429];

export class ChatRefusal extends Refusal {}

export async function chatRequest<Answer>(method: string, path: string, body?: object): Promise<Answer> {
  await freshenToken();
  const abort = new AbortController();
  const patience = setTimeout(() => abort.abort(), LONGEST_REQUEST_MS);
  try {
    const response = await fetch(`${HOST}/chat${path}`, {
      method,
      headers: { ...authHeaders(), ...(body && { 'Content-Type': 'application/json' }) },
      body: body && JSON.stringify(body),
      signal: abort.signal,
    });
    if (response.ok) return await response.json();
    const { status } = response;
    const isRefused = status >= 400 && status < 500 && !PASSING.includes(status);
    if (!isRefused) throw new Error(`The chat answered ${method} ${path.split('?')[0]} with ${status}`);
    const { error } = (await response.json()) as { error?: string };
    throw new ChatRefusal(error ?? "The chat doesn't take it");
  } finally {
    clearTimeout(patience);
  }
}

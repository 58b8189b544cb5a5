import { makeVar } from '@apollo/client';

const KEPT = 200;

interface LoggedRequest {
  id: number;
  method: string;
  path: string;
  /** 0 for a request without an answer. */
  status: number;
  milliseconds: number;
}

/** The newest first. */
export const requestLog = makeVar<readonly LoggedRequest[]>([]);

let isRecording = false;
let count = 0;

/** From now on keeps what the app asks for: no headers, bodies or queries. */
export function recordRequests(): void {
  if (isRecording) return;
  isRecording = true;
  const send = globalThis.fetch;
  globalThis.fetch = async (input, init) => {
    const start = performance.now();
    const { url, method } =
      typeof input === 'object' && 'url' in input ? input : { url: String(input), method: '' };
    const note = (status: number) => {
      count += 1;
      const request = {
        id: count,
        method: init?.method ?? (method || 'GET'),
        path: pathOf(url),
        status,
        milliseconds: Math.round(performance.now() - start),
      };
      requestLog([request, ...requestLog()].slice(0, KEPT));
    };
    try {
      const answer = await send(input, init);
      note(answer.status);
      return answer;
    } catch (error) {
      note(0);
      throw error;
    }
  };
}

const pathOf = (url: string): string => url.replace(/^\w+:\/\/[^/]+/, '').replace(/[?#].*$/, '');

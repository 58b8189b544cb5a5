import type { IncomingMessage } from 'node:http';
import { type Answer, HttpError, html, json } from './http.ts';
import { escapeHtml, pageLayout } from './pages/layout.ts';
import { ShareUsedUp } from './storage/shares.ts';
import { isDiskFull } from './storage/startProblem.ts';

const sentenceOf = (fault: Error): string =>
  isDiskFull(fault)
    ? "There is no room left on the computer that keeps your family's data."
    : 'Something went wrong on our side. Please try again later.';

/** Whoever sees a page reads a page. After a fault of the service itself, apps wait and send again. */
export function failure({ headers }: IncomingMessage, error: unknown): Answer {
  const fault =
    error instanceof URIError
      ? new HttpError(400, 'This is no address')
      : error instanceof ShareUsedUp
        ? new HttpError(413, error.message)
        : error;
  if (!(fault instanceof HttpError)) console.error(error);
  const { status, message } =
    fault instanceof HttpError ? fault : { status: 500, message: sentenceOf(fault as Error) };
  return headers.accept?.includes('text/html')
    ? html(pageLayout('Error', `<h1>This didn't work</h1><p>${escapeHtml(message)}</p>`), status)
    : json({ error: message }, status);
}

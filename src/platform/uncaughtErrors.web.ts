/** Hears of errors that nobody catches. */
export function onUncaughtError(listener: (error: unknown) => void): void {
  globalThis.addEventListener?.('error', ({ error, message }) => listener(error ?? message));
  globalThis.addEventListener?.('unhandledrejection', ({ reason }) => listener(reason));
}

type Listener = (error: unknown) => void;

interface Hermes {
  enablePromiseRejectionTracker?: (options: {
    allRejections: boolean;
    onUnhandled: (id: number, error: unknown) => void;
  }) => void;
}

/** Hears of errors that nobody catches. The system handles them as before. */
export function onUncaughtError(listener: Listener): void {
  const handle = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error);
    handle(error, isFatal);
  });
  // While developing, the system itself watches promises, and has room for one watcher.
  const { HermesInternal } = globalThis as { HermesInternal?: Hermes };
  if (!__DEV__)
    HermesInternal?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_, error) => listener(error),
    });
}

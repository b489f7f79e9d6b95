type Handler = (error: unknown, isFatal?: boolean) => void;
/** React Native's global handler for uncaught errors. */
declare const ErrorUtils: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };

/** Hermes, the script engine, has only one listener for unhandled rejections of promises: a new one replaces it. */
type Engine = {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, error: unknown): void;
  }): void;
};

/**
 * Calls `listener` with every uncaught error, until the returned function is called. Uncaught errors don't end the app, as they
 * would by default: one failed press would lose everything that the user has typed on all open pages.
 */
export function onUncaughtError(listener: (error: unknown) => Promise<void>) {
  let isListening = true;
  const next = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error) => {
    if (isListening) void listener(error);
    next(error, false);
  });
  const { HermesInternal: engine } = globalThis as { HermesInternal?: Engine };
  engine?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, error) => void listener(error),
  });
  return () => {
    isListening = false;
  };
}

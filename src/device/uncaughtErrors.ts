type Handler = (error: unknown, isFatal?: boolean) => void;
/** React Native's own hook for errors that nobody caught. */
declare const ErrorUtils: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };

/** The script engine's one listener for promises. */
type Engine = {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, error: unknown): void;
  }): void;
};

/**
 * Tells of every error that nobody caught, until the returned function is called. None ends the app, as a phone would have it:
 * for a press that fails on one page, what was typed on all of them would be lost.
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

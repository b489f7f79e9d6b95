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
 * Tells of every error that nobody caught, until the returned function is called. The platform may end the app for it, and
 * waits until the listener has done its work.
 */
export function onUncaughtError(listener: (error: unknown) => Promise<void>) {
  let isListening = true;
  const next = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler(async (error, isFatal) => {
    if (isListening) await listener(error);
    next(error, isFatal);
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

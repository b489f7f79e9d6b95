type Handler = (error: unknown, isFatal?: boolean) => void;
/** React Native's own hook for errors that nobody caught. */
declare const ErrorUtils: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };

/** Tells of every error that nobody caught, before the platform deals with it as it does. */
export function onUncaughtError(listener: (error: unknown) => void) {
  const next = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error);
    next(error, isFatal);
  });
}

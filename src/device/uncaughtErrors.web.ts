export function onUncaughtError(listener: (error: unknown) => Promise<void>) {
  const end = new AbortController();
  addEventListener('error', ({ error }) => void listener(error), end);
  addEventListener('unhandledrejection', ({ reason }) => void listener(reason), end);
  return () => end.abort();
}

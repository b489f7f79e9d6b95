declare global {
  interface Window {
    ReactNativeWebView: { postMessage(text: string): void };
  }
}

/** Sends a message to the app that shows the page. */
export const tellApp = (message: object) => window.ReactNativeWebView.postMessage(JSON.stringify(message));

/** Calls `listener` with each message from the app, and tells the app that the page is ready for them. */
export function onAppMessage(listener: (message: Record<string, unknown>) => void) {
  addEventListener('message', ({ data }) => {
    const message = readRecord(data);
    if (message) listener(message);
  });
  tellApp({ loaded: true });
}

function readRecord(text: unknown): Record<string, unknown> | undefined {
  try {
    const value: unknown = JSON.parse(String(text));
    return typeof value === 'object' && value !== null ? { ...value } : undefined;
  } catch {
    return undefined;
  }
}

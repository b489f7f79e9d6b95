import type { ReactNativeOptions } from '@sentry/react-native';
import { allowsScreenshot } from '#/components/page/OpenScreen';
import { screenshot } from '#/device/screenshot';
import { onUncaughtError } from '#/device/uncaughtErrors';
import { settings } from '#/settings';
import { userStore } from '#/store/userStore';
import { isDebug, isTeacher } from '#/utils/build';
import { withoutSecrets } from './withoutSecrets';

type BeforeSend = NonNullable<ReactNativeOptions['beforeSend']>;
type CrashUser = { id: string; username: string };

/** Where the reports are sent; "" sends none. */
const dsn = isTeacher ? settings.crashReports.teacher : settings.crashReports.parent;
const environment = isDebug ? 'test' : 'production';
/** In ms. The crash-report client is large: it is loaded later, so that it doesn't slow down the first screen. */
const LOAD_AFTER = 3000;
let user: CrashUser | undefined;
let client: Promise<typeof import('@sentry/react-native')> | undefined;
let stopListening = () => {};

/** Reports uncaught errors from here on. If an error occurs before the client is loaded, the client is loaded at once. */
export function startCrashReports() {
  stopListening = onUncaughtError(reportCrash);
  if (dsn) setTimeout(load, LOAD_AFTER);
}

export async function reportCrash(error: unknown) {
  if (!dsn) return;
  try {
    const sentry = await load();
    sentry.captureException(error);
  } catch {} // an error thrown here would itself be reported, again and again
}

/** Sets the user whom later crash reports name. */
export function tagCrashReports(tag: CrashUser) {
  user = tag;
  void client?.then((sentry) => sentry.setUser(tag));
}

function load() {
  client ??= import('@sentry/react-native').then((sentry) => {
    sentry.init({
      dsn,
      environment,
      tracesSampleRate: 1,
      debug: isDebug,
      enableNative: false, // the host app reports native crashes itself, and may have a client of its own
      enableAutoPerformanceTracing: false,
      beforeSend,
    });
    stopListening(); // from here on the client catches uncaught errors itself
    if (user) sentry.setUser(user);
    return sentry;
  });
  return client;
}

const beforeSend: BeforeSend = async (event, hint) => {
  if (event.environment !== 'test' && event.environment !== 'production') return null;
  const picture = allowsScreenshot() ? await screenshot().catch(() => undefined) : undefined;
  if (picture)
    hint.attachments = [
      ...(hint.attachments ?? []),
      { filename: 'screenshot.jpg', data: picture, contentType: 'image/jpeg' },
    ];
  return withoutSecrets(event, userStore.getState().Authorization);
};

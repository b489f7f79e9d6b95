import type { ReactNativeOptions } from '@sentry/react-native';
import { screenshot } from '#/device/screenshot';
import { onUncaughtError } from '#/device/uncaughtErrors';
import { settings } from '#/settings';
import { userStore } from '#/store/userStore';
import { isDebug, isTeacher } from '#/utils/build';

type BeforeSend = NonNullable<ReactNativeOptions['beforeSend']>;
type CrashUser = { id: string; username: string };

const environment = isDebug ? 'test' : 'production';
/** The first screen is what the user waits for, and the client is heavy: it loads once that screen has had its time. */
const LOAD_AFTER = 3000;
let user: CrashUser | undefined;
let client: Promise<typeof import('@sentry/react-native')> | undefined;

/** Errors are heard from now on; one that comes before the client is loaded loads it at once. */
export function startCrashReports() {
  onUncaughtError((error) => {
    if (!client) reportCrash(error); // the loaded client listens itself
  });
  setTimeout(load, LOAD_AFTER);
}

export function reportCrash(error: unknown) {
  void load()?.then((sentry) => sentry.captureException(error));
}

/** Says whose crash reports these are, from now on. */
export function tagCrashReports(tag: CrashUser) {
  user = tag;
  void client?.then((sentry) => sentry.setUser(tag));
}

function load() {
  const dsn = isTeacher ? settings.crashReports.teacher : settings.crashReports.parent;
  if (!dsn) return undefined;
  client ??= import('@sentry/react-native').then((sentry) => {
    sentry.init({
      dsn,
      environment,
      tracesSampleRate: 1,
      debug: isDebug,
      enableNative: false, // the host app owns native crashes, and may carry a client of its own
      enableAutoPerformanceTracing: false,
      beforeSend,
    });
    if (user) sentry.setUser(user);
    return sentry;
  });
  return client;
}

const beforeSend: BeforeSend = async (event, hint) => {
  if (event.environment !== 'test' && event.environment !== 'production') return null;
  const picture = await screenshot().catch(() => undefined);
  if (picture)
    hint.attachments = [
      ...(hint.attachments ?? []),
      { filename: 'screenshot.jpg', data: picture, contentType: 'image/jpeg' },
    ];
  return withoutToken(event);
};

/** The user's token may hide anywhere in a report: in a breadcrumb's address or in an error's own words. */
function withoutToken<T>(event: T): T {
  const token = userStore.getState().Authorization;
  if (!token) return event;
  return JSON.parse(JSON.stringify(event).replaceAll(JSON.stringify(token).slice(1, -1), '[token]'));
}

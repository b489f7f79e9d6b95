// What native methods return. A method that isn't listed here returns an empty value of its type: see `interfaces.ts`.
import { nativeAnimations } from './animations.ts';
import { mediaAnswers } from './media.ts';
import type { Phone } from './phone.ts';

export type Method = (...args: never[]) => unknown;
/** A native object: its constructor's arguments, and the values of its fields. */
export type NativeObject = { args: unknown[]; fields: Record<string, unknown> };

type Done = (errors: null, found?: unknown[]) => void;

/** A small phone with a notch and a home indicator, set to large text. A point is a pixel. */
export const WINDOW = { width: 360, height: 640, scale: 1, fontScale: 1.3 };
export const INSETS = { top: 47, right: 0, bottom: 34, left: 0 };
const constants = (values: object) => ({ getConstants: () => values });
/** For objects that packages install. Has any method: `create…` returns an empty object, the others return nothing. */
const ignoredCalls = new Proxy({}, { get: (_, name) => () => (String(name).startsWith('create') ? {} : undefined) });

/** What a native module returns when the app asks for a permission. */
export function answerPermission(phone: Phone) {
  phone.wasAskedForPermission = true;
  const { refusesPermissions } = phone;
  return {
    granted: !refusesPermissions,
    status: refusesPermissions ? 'denied' : 'granted',
    canAskAgain: !refusesPermissions,
  };
}

/** The keys: the module, then its method or field. */
export const nativeAnswers = (phone: Phone): Record<string, Record<string, Method>> => ({
  ...mediaAnswers(phone),
  NativeMethods: {
    getDeviceInfo: async () => phone.boot.account.deviceInfo,
    getUserInfo: async () => phone.boot.account.userInfo,
    hasPermission: (code: string) => phone.boot.account.permissions.includes(code),
    async pay(_: number, orderNo: string) {
      const { settings, world } = phone.boot;
      const payments = new URL(`/preview/worlds/${encodeURIComponent(world.name)}/payments`, settings.mediaUrl);
      const payment = { method: 'POST', body: JSON.stringify({ orderNo, delay: 0 }) };
      return (await phone.sendRequest(() => fetch(payments, payment))).ok;
    },
    getSensorsAnalyticsRootVisibility: (rootTag: number) => rootTag === phone.front,
  },
  ExpoFetchModule: {
    async start(this: NativeObject, url: string, options: RequestInit, body: BodyInit | null) {
      const { method, headers } = options;
      (this.args[0] as NativeObject).fields = await phone.sendRequest(async () => {
        const answer = await fetch(url, { method, headers, body });
        const { status, statusText, redirected } = answer;
        const bytes = await answer.arrayBuffer();
        return { status, statusText, redirected, url: answer.url, _rawHeaders: [...answer.headers], bytes };
      });
    },
    async text(this: NativeObject) {
      return new TextDecoder().decode(this.fields.bytes as ArrayBuffer);
    },
    async arrayBuffer(this: NativeObject) {
      return this.fields.bytes;
    },
  },
  ExpoContactsNext: {
    getAllDetails: async () => [{ fullName: '李爷爷', familyName: '李爷爷', phones: [{ number: '138-0013-8001' }] }],
  },
  PermissionsAndroid: {
    checkPermission: async () => answerPermission(phone).granted,
    requestPermission: async () => (answerPermission(phone).granted ? 'granted' : 'never_ask_again'),
  },
  ReactNativeBlobUtil: { stat: (_: string, done: (error: null, file: object) => void) => done(null, {}) }, // every file exists
  // This storage is always empty.
  RNCAsyncStorage: {
    multiGet: (keys: string[], done: Done) =>
      done(
        null,
        keys.map((key) => [key, null]),
      ),
    multiSet: (_: string[][], done: Done) => done(null),
    multiRemove: (_: string[], done: Done) => done(null),
  },

  RNCSafeAreaContext: constants({ initialWindowMetrics: { frame: { x: 0, y: 0, ...WINDOW }, insets: INSETS } }),
  ...nativeAnimations(phone),
  AppState: constants({ initialAppState: 'active' }),
  DeviceInfo: constants({
    Dimensions: { window: WINDOW, screen: WINDOW, windowPhysicalPixels: WINDOW, screenPhysicalPixels: WINDOW },
  }),
  PlatformConstants: constants({ reactNativeVersion: {}, osVersion: '18', interfaceIdiom: 'phone', Version: 34 }),
  NativePerformanceCxx: { now: () => performance.now() },
  NativeMicrotasksCxx: { queueMicrotask: (fn: Method) => queueMicrotask(() => phone.run(fn)) },
  NativeReactNativeFeatureFlagsCxx: ignoredCalls as Record<string, Method>, // so each flag keeps its default, as in a release
  // Worklets never run: nothing moves, and a shared value keeps its initial value.
  WorkletsModule: {
    installTurboModule() {
      phone.global.__workletsModuleProxy = ignoredCalls;
    },
  },
  ReanimatedModule: {
    installTurboModule() {
      phone.global.__reanimatedModuleProxy = ignoredCalls;
      return true;
    },
  },
});

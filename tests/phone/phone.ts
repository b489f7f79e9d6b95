// A phone without a phone: runs the app's bundle in a JavaScript context of its own, simulates React Native's native side
// there, and keeps the native views that the app renders.
import type vm from 'node:vm';
import type { Boot } from '../../preview/boot.ts';
import type { Bundle, Os } from './bundle.ts';
import { startEngine } from './engine.ts';
import { createFiles } from './files.ts';
import type { Interfaces } from './interfaces.ts';
import { nativeModules } from './modules.ts';
import { type Fiber, nativeViews, type ViewNode } from './views.ts';

export type Phone = {
  os: Os;
  /** The app's global object. */
  global: vm.Context;
  boot: Boot;
  /** The native views of all root views. */
  views: ViewNode[];
  /** The tag of the root view that the user sees. */
  front: number;
  /** The texts of all messages so far, such as toasts. */
  messages: Set<string>;
  /** How many times the app has rendered. */
  renderCount: number;
  /** The number of requests in flight. */
  pendingRequests: number;
  /** Sends a request, and counts it in `pendingRequests` until it is answered. */
  sendRequest<T>(send: () => Promise<T>): Promise<T>;
  /** The user refuses all permissions that the app asks for, such as the camera. */
  refusesPermissions: boolean;
  wasAskedForPermission: boolean;
  files: ReturnType<typeof createFiles>;
  /** What the app has given to the album or to other apps. */
  sharedFiles: string[];
  /** What went wrong, each once. */
  faults: Set<string>;
  fault(error: unknown): void;
  /** Calls into the app, for example with an event. An error is recorded in `faults`, not thrown. */
  run<T>(fn: () => T): T | undefined;
  /** Turns a promise into the app's own `Promise`, so that an unhandled rejection can be traced to this phone. */
  toAppPromise(answer: Promise<unknown>): unknown;
  /** Presses a key in a text field: `change` returns the field's new text. */
  type(field: ViewNode, change: (text: string) => string): void;
  /** True while pinyin is being typed: the app must not set another text in any field then. */
  isSpelling: boolean;
  /** Sends an event of a view to React. */
  sendEvent(handle: Fiber, event: string, payload: object): void;
  open(link: string, rootTag?: number): void;
  stop(): void;
};

export function startPhone(bundle: Bundle, interfaces: Interfaces, boot: Boot, refusesPermissions = false) {
  const global = startEngine();
  const timers = new Set<NodeJS.Timeout>();
  let isRunning = true;

  const phone: Phone = {
    os: bundle.os,
    global,
    boot,
    views: [],
    front: 0,
    messages: new Set(),
    renderCount: 0,
    pendingRequests: 0,
    async sendRequest(send) {
      phone.pendingRequests++;
      try {
        return await send();
      } finally {
        phone.pendingRequests--;
      }
    },
    refusesPermissions,
    wasAskedForPermission: false,
    files: createFiles((error) => phone.fault(error)),
    sharedFiles: [],
    faults: new Set(),
    fault: (error) => void (isRunning && phone.faults.add(bundle.describe(error))),
    run(fn) {
      try {
        return isRunning ? fn() : undefined;
      } catch (error) {
        phone.fault(error);
        return undefined;
      }
    },
    toAppPromise: (answer) =>
      new global.Promise((resolve: (value: unknown) => void, reject: (error: Error) => void) => {
        answer.then(resolve, (error) => reject(new global.Error(String(error))));
      }),
    type() {},
    isSpelling: false,
    sendEvent() {},
    open(initialRoute, rootTag = 1) {
      phone.front = rootTag;
      const root = { rootTag, initialProps: { initialRoute }, fabric: true };
      phone.run(() => global.RN$AppRegistry.runApplication('HomeSchool', root, 1));
    },
    stop() {
      isRunning = false;
      for (const timer of timers) clearTimeout(timer);
    },
  };
  phones.set(global.Promise, phone);

  const timer =
    (start: typeof setTimeout | typeof setInterval) =>
    (fn: (...args: unknown[]) => void, ms?: number, ...args: unknown[]) => {
      const made = start(() => phone.run(() => fn(...args)), ms);
      timers.add(made);
      return Number(made);
    };
  Object.assign(global, {
    global,
    setTimeout: timer(setTimeout),
    setInterval: timer(setInterval),
    clearTimeout,
    clearInterval,
    requestAnimationFrame: (fn: (time: number) => void) => global.setTimeout(() => fn(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    nativeRuntimeScheduler: scheduler(phone),
    /** Called for `console.error`, for errors that an error boundary has caught, and for uncaught errors. */
    RN$handleException(error: unknown) {
      phone.fault(error);
      return true;
    },
    RN$registerCallableModule() {},
    RN$Bridgeless: true,
    __nativeComponentRegistry__hasComponent: () => true,
    RN$LegacyInterop_UIManager_getConstants: () => ({ RNSScreen: {} }),
    nativeFabricUIManager: nativeViews(phone, interfaces.views),
    ...nativeModules(phone, interfaces),
    // The preview sets some settings before the app starts. `os` is left out: the phone itself tells it.
    appSettings: { ...boot.settings, os: undefined },
  });
  phone.run(() => bundle.script.runInContext(global));
  return phone;
}

/** Runs React's tasks in the order in which they were scheduled. */
function scheduler(phone: Phone) {
  type Task = { isCancelled?: boolean; rest?: Task };
  const schedule = (priority: number, fn: (isLate: boolean) => unknown) => {
    const task: Task = {};
    setImmediate(() => {
      const rest = task.isCancelled || phone.run(() => fn(false));
      if (typeof rest === 'function') task.rest = schedule(priority, rest as typeof fn);
    });
    return task;
  };
  return {
    unstable_scheduleCallback: schedule,
    unstable_cancelCallback(task: Task) {
      for (let each: Task | undefined = task; each; each = each.rest) each.isCancelled = true;
    },
    unstable_shouldYield: () => false,
    unstable_requestPaint() {},
    unstable_now: () => performance.now(),
    unstable_getCurrentPriorityLevel: () => 3,
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
  };
}

/** Maps each app's own `Promise` class to its phone, to find the phone of an unhandled rejection. */
const phones = new WeakMap<object, Phone>();
process.on('unhandledRejection', (error, promise) => {
  const phone = phones.get(promise.constructor);
  if (!phone) throw error;
  phone.fault(error);
});

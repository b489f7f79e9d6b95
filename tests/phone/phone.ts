// A phone without a phone: runs the app's bundle in a JavaScript world of its own, which offers what React Native's native
// side offers there, and keeps the native views that come out.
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
  /** What it shows, of all root views. */
  views: ViewNode[];
  /** The root view that the user sees. */
  front: number;
  /** The words of its messages, also of those that have gone since. */
  said: Set<string>;
  /** How often it has drawn. */
  pictures: number;
  /** How many requests wait for their answer. */
  asking: number;
  /** Asks the net, and counts as a request until it has been answered. */
  ask<T>(send: () => Promise<T>): Promise<T>;
  /** Its user gives the app none of the rights that it asks for, such as to use the camera. */
  refusesRights: boolean;
  isAskedForRight: boolean;
  files: ReturnType<typeof createFiles>;
  /** What the app has given to the album or to other apps. */
  handedOver: string[];
  /** What went wrong, each once. */
  faults: Set<string>;
  fault(error: unknown): void;
  /** Runs what comes from outside, such as an event: an error ends that run alone. */
  run<T>(fn: () => T): T | undefined;
  /** An answer that comes later, as the app's own kind of promise: else nobody could tell whose rejection went unheard. */
  later(answer: Promise<unknown>): unknown;
  /** A key changes the text of a field. */
  type(field: ViewNode, change: (text: string) => string): void;
  /** Pinyin is being typed: no field may get another text. */
  isSpelling: boolean;
  /** Tells React of an event on a view. */
  hear(handle: Fiber, event: string, payload: object): void;
  open(link: string, rootTag?: number): void;
  stop(): void;
};

export function startPhone(bundle: Bundle, interfaces: Interfaces, boot: Boot, refusesRights = false) {
  const global = startEngine();
  const timers = new Set<NodeJS.Timeout>();
  let isOn = true;

  const phone: Phone = {
    os: bundle.os,
    global,
    boot,
    views: [],
    front: 0,
    said: new Set(),
    pictures: 0,
    asking: 0,
    async ask(send) {
      phone.asking++;
      try {
        return await send();
      } finally {
        phone.asking--;
      }
    },
    refusesRights,
    isAskedForRight: false,
    files: createFiles((error) => phone.fault(error)),
    handedOver: [],
    faults: new Set(),
    fault: (error) => void (isOn && phone.faults.add(bundle.describe(error))),
    run(fn) {
      try {
        return isOn ? fn() : undefined;
      } catch (error) {
        phone.fault(error);
        return undefined;
      }
    },
    later: (answer) =>
      new global.Promise((resolve: (value: unknown) => void, reject: (error: Error) => void) => {
        answer.then(resolve, (error) => reject(new global.Error(String(error))));
      }),
    type() {},
    isSpelling: false,
    hear() {},
    open(initialRoute, rootTag = 1) {
      phone.front = rootTag;
      const root = { rootTag, initialProps: { initialRoute }, fabric: true };
      phone.run(() => global.RN$AppRegistry.runApplication('HomeSchool', root, 1));
    },
    stop() {
      isOn = false;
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
    /** Hears `console.error`, and every error that a boundary or nobody has caught. */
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
    // The preview fixes some settings before the app starts. What it runs on the phone knows itself.
    appSettings: { ...boot.settings, os: undefined },
  });
  phone.run(() => bundle.script.runInContext(global));
  return phone;
}

/** React's tasks, in their order. */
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

/** The phones by their kind of promise, to tell whose rejection nobody has heard. */
const phones = new WeakMap<object, Phone>();
process.on('unhandledRejection', (error, promise) => {
  const phone = phones.get(promise.constructor);
  if (!phone) throw error;
  phone.fault(error);
});

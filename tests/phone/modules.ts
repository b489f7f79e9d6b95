// The native modules, with exactly the methods that the installed packages describe.
import { type NativeObject, nativeAnswers } from './answers.ts';
import type { Interfaces } from './interfaces.ts';
import type { Phone } from './phone.ts';

const notOnAndroid = /^(ActionSheet|Accessibility|Alert|Settings|PushNotification|Linking)Manager$|^KeyboardObserver$/;
const notOnIos = /Android|^(AccessibilityInfo|DeviceEventManager|HeadlessJsTaskSupport)$/;

/** What the app finds in its global object: React Native's and the host's modules, and Expo's. */
export function nativeModules(phone: Phone, { turbo, expo }: Interfaces) {
  const answers = nativeAnswers(phone);
  const missing = phone.os === 'ios' ? notOnIos : notOnAndroid;

  function method(module: string, name: string, nothing: () => unknown) {
    const answerOf = answers[module]?.[name] ?? nothing;
    return function (this: unknown, ...args: unknown[]) {
      const answer = Reflect.apply(answerOf, this, args);
      return answer instanceof Promise ? phone.later(answer) : answer;
    };
  }

  function turboModule(name: string) {
    const methods = turbo[name];
    if (!methods || missing.test(name)) return null;
    const entries = Object.entries(methods).map(([key, nothing]) => [key, method(name, key, nothing)]);
    return strict(phone, name, Object.fromEntries(entries));
  }

  function expoModule(name: string) {
    const members = expo[name];
    if (!members) return undefined;
    const give = (target: object) => {
      for (const { kind, name: key } of members) {
        const value = /fun/i.test(kind)
          ? { value: method(name, key, nothingOf(kind + key)), writable: true }
          : field(key);
        if (kind !== 'Class') Object.defineProperty(target, key, { ...value, configurable: true });
      }
    };
    const module = Object.assign<object, Record<string, unknown>>(new NativeModule(), { ViewPrototypes: {} });
    give(module);
    for (const { name: key } of members.filter(({ kind }) => kind === 'Class')) {
      module[key] = class extends SharedRef {};
      give((module[key] as typeof SharedRef).prototype);
    }
    return strict(phone, name, module);
  }

  const turboModules = remembered(turboModule);
  return {
    __turboModuleProxy: (name: string) => turboModules[name],
    nativeModuleProxy: turboModules,
    expo: {
      ...{ EventEmitter, NativeModule, SharedObject, SharedRef },
      modules: remembered(expoModule),
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    },
  };
}

const nothingOf = (name: string) => () =>
  /Permissions?Async$/.test(name)
    ? Promise.resolve({ granted: true, status: 'granted' })
    : /Async/.test(name)
      ? Promise.resolve()
      : undefined;

const field = (key: string) => ({
  get(this: NativeObject) {
    return this.fields?.[key];
  },
  set(this: NativeObject, value: unknown) {
    this.fields[key] = value;
  },
});

/** An object whose properties are made when they are first asked for. */
function remembered(make: (name: string) => unknown) {
  const made: Record<string, unknown> = {};
  return new Proxy(made, {
    get(_, name) {
      if (typeof name !== 'string') return undefined;
      if (!(name in made)) made[name] = make(name);
      return made[name];
    },
  });
}

/** Says so when a module is asked for what it doesn't have: JavaScript would go on with undefined. */
const strict = (phone: Phone, name: string, module: Record<string, unknown>) =>
  new Proxy(module, {
    get(_, key: string) {
      if (!(key in module) && !tried.test(`${name}.${key}`))
        phone.fault(new Error(`the native module ${name} has no ${key}`));
      return module[key];
    },
  });

/** What is asked of any object, and what libraries only try. */
const tried = /\.(then|toJSON|\$\$typeof)$|^ExponentConstants\./;

// What Expo's own C++ offers. Nothing native ever speaks up by itself here.
class EventEmitter {
  addListener = () => ({ remove() {} });
  removeListener() {}
  removeAllListeners() {}
  emit() {}
  listenerCount = () => 0;
}
class NativeModule extends EventEmitter {}
class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {
  args: unknown[];
  fields = {};
  constructor(...args: unknown[]) {
    super();
    this.args = args;
  }
}

// The native modules, with exactly the methods that the installed packages describe.
import { answerPermission, type NativeObject, nativeAnswers } from './answers.ts';
import type { Interfaces, Methods } from './interfaces.ts';
import type { Phone } from './phone.ts';

// The base classes that Expo implements in C++. No native event is ever sent here.
class EventEmitter {
  addListener = () => ({ remove() {} });
  removeListener() {}
  removeAllListeners() {}
  emit() {}
  listenerCount = () => 0;
}
class NativeModule extends EventEmitter {
  ViewPrototypes: Record<string, object> = {};
}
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

const notOnAndroid = /^(ActionSheet|Accessibility|Alert|Settings|PushNotification|Linking)Manager$|^KeyboardObserver$/;
const notOnIos = /Android|^(AccessibilityInfo|DeviceEventManager|HeadlessJsTaskSupport)$/;

/** What the app finds in its global object: React Native's and the host's modules, and Expo's. */
export function nativeModules(phone: Phone, { turbo, expo }: Interfaces) {
  const answers = nativeAnswers(phone);
  const missing = phone.os === 'ios' ? notOnIos : notOnAndroid;

  function defineMethods<Target extends object>(target: Target, module: string, methods: Methods) {
    for (const [name, method] of Object.entries(methods)) {
      const isPermission = /Permissions?Async$/.test(name);
      const answerOf = answers[module]?.[name] ?? (isPermission ? async () => answerPermission(phone) : method.answer);
      const value = function (this: unknown, ...args: unknown[]) {
        for (const typeError of method.typeErrors?.(args) ?? [])
          phone.fault(new Error(`${module}.${name}: ${typeError}`));
        const answer = Reflect.apply(answerOf, this, args);
        return answer instanceof Promise ? phone.toAppPromise(answer) : answer;
      };
      Object.defineProperty(target, name, { value, writable: true, configurable: true, enumerable: true });
    }
    return target;
  }

  const turboModule = (name: string) =>
    turbo[name] && !missing.test(name) ? defineMethods({}, name, turbo[name]) : null;

  function expoModule(name: string) {
    if (!expo[name]) return undefined;
    const { methods, fields, classes } = expo[name];
    const made = classes.map((key) => {
      const Class = defineMethods(class extends SharedRef {}, name, methods);
      defineFields(Class.prototype, name, fields);
      defineMethods(Class.prototype, name, methods);
      return [key, Class];
    });
    const module = defineMethods(new NativeModule(), name, methods);
    module.ViewPrototypes[name] = defineMethods({}, name, methods);
    return Object.assign(defineFields(module, name, fields), Object.fromEntries(made));
  }

  function defineFields<Target extends object>(target: Target, module: string, names: string[]) {
    for (const name of names) {
      const answer = answers[module]?.[name];
      Object.defineProperty(target, name, {
        configurable: true,
        get(this: Partial<NativeObject>) {
          return answer ? Reflect.apply(answer, this, []) : this.fields?.[name];
        },
        set(this: NativeObject, value: unknown) {
          this.fields[name] = value;
        },
      });
    }
    return target;
  }

  const turboModules = createOnDemand(turboModule);
  return {
    __turboModuleProxy: (name: string) => turboModules[name],
    nativeModuleProxy: turboModules,
    expo: {
      ...{ EventEmitter, NativeModule, SharedObject, SharedRef },
      modules: createOnDemand(expoModule),
      getViewConfig: () => ({
        validAttributes: {},
        directEventTypes: { topBarcodeScanned: { registrationName: 'onBarcodeScanned' } },
      }),
    },
  };
}

function createOnDemand(make: (name: string) => unknown) {
  const made: Record<string, unknown> = {};
  return new Proxy(made, {
    get(_, name) {
      if (typeof name !== 'string') return undefined;
      if (!(name in made)) made[name] = make(name);
      return made[name];
    },
  });
}

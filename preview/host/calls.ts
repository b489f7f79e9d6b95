/** A call from the screens to the host; `calls` lists them, oldest first. */
export type Call = { method: string; args: unknown[] };

type Method = (...args: never[]) => unknown;
export type Modules = Record<string, Record<string, Method>>;

export const calls: Call[] = [];
const changed = new Map<string, Method | undefined>();

/** Wraps the host's modules: each call is listed, and `controls` lets tests change how a method behaves. */
export function hostModules(modules: Modules) {
  const waits = (method: string) =>
    Object.values(modules).some((module) => module[method]?.constructor.name === 'AsyncFunction');

  return {
    modules: Object.fromEntries(
      Object.entries(modules).map(([name, module]) => [
        name,
        new Proxy(module, {
          get(_, method: string) {
            const play = changed.has(method) ? changed.get(method) : module[method];
            return play && ((...args: never[]) => record(method, args, play));
          },
        }),
      ]),
    ),
    controls: {
      answer: (method: string, value: unknown) =>
        changed.set(method, typeof value === 'function' ? (value as Method) : () => value),
      fail: (method: string, message = `${method} failed`) =>
        changed.set(method, () => {
          if (waits(method)) return Promise.reject(new Error(message));
          throw new Error(message);
        }),
      hang: (method: string) => changed.set(method, () => new Promise(() => {})),
      remove: (method: string) => changed.set(method, undefined),
      /** Undoes all of these changes. */
      restore: () => changed.clear(),
    },
  };
}

function record(method: string, args: never[], play: Method) {
  calls.push({ method, args });
  return play(...args);
}

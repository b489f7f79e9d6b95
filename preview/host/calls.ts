/** A call from the screens to the host; `calls` lists them, oldest first. */
export type Call = { method: string; args: unknown[] };

type Method = (...args: never[]) => unknown;
export type Modules = Record<string, Record<string, Method>>;

export const calls: Call[] = [];
const replacements = new Map<string, Method | undefined>();

/** Wraps the host's modules: each call is listed, and `controls` lets tests change how a method behaves. */
export function hostModules(modules: Modules) {
  const isAsync = (method: string) =>
    Object.values(modules).some((module) => module[method]?.constructor.name === 'AsyncFunction');

  return {
    modules: Object.fromEntries(
      Object.entries(modules).map(([name, module]) => [
        name,
        new Proxy(module, {
          get(_, method: string) {
            const implementation = replacements.has(method) ? replacements.get(method) : module[method];
            return implementation && ((...args: never[]) => recordCall(method, args, implementation));
          },
        }),
      ]),
    ),
    controls: {
      answer: (method: string, value: unknown) =>
        replacements.set(method, typeof value === 'function' ? (value as Method) : () => value),
      fail: (method: string, message = `${method} failed`) =>
        replacements.set(method, () => {
          if (isAsync(method)) return Promise.reject(new Error(message));
          throw new Error(message);
        }),
      hang: (method: string) => replacements.set(method, () => new Promise(() => {})),
      remove: (method: string) => replacements.set(method, undefined),
      /** Undoes all of these changes. */
      restore: () => replacements.clear(),
    },
  };
}

function recordCall(method: string, args: never[], implementation: Method) {
  calls.push({ method, args });
  return implementation(...args);
}

// The JavaScript that phones run, where it isn't Node's: Hermes 260318099, of React Native 0.88, which can't run here. What it
// has stands in its sources, in its tests' list of what they skip, and in its release notes: look there again when the package
// `hermes-compiler` gets another number. What isn't sure to be there counts as lacking.
import vm from 'node:vm';

/** What it lacks and the type check lets pass, with what the app's code does instead: `npm run check` says so. */
export const lacks: Record<string, string> = {
  'Array.prototype.toSorted': 'sort a copy, `[...list].sort(…)`',
  'Array.fromAsync Promise.try': 'write an async function, or use `Promise.all`',
  'Map.prototype.getOrInsert Map.prototype.getOrInsertComputed': 'use `get` and `set`',
  'Iterator.concat': 'spread them into one list',
  'RegExp.escape': 'use `includes`, `startsWith` or `replaceAll`, which take any text as it stands',
  'Uint8Array.fromBase64 Uint8Array.prototype.toBase64': 'use `atob` and `btoa`',
  'Uint8Array.fromHex Uint8Array.prototype.toHex': 'use `bytesToHex` and `hexToBytes` of @noble/hashes',
  Temporal: 'use dayjs',
  'Intl.Segmenter': 'use `[...text]`',
  'Intl.DisplayNames Intl.DurationFormat Intl.ListFormat Intl.Locale Intl.PluralRules Intl.RelativeTimeFormat':
    'write the words themselves, which are Chinese everywhere',
};

/** What else it lacks: only libraries look for it. */
const ALSO_LACKS = `
  Intl.supportedValuesOf Atomics Float16Array SharedArrayBuffer WebAssembly DisposableStack AsyncDisposableStack
  ArrayBuffer.prototype.resize ArrayBuffer.prototype.transfer ArrayBuffer.prototype.transferToFixedLength
  Int8Array.__proto__.prototype.toReversed Int8Array.__proto__.prototype.toSorted Int8Array.__proto__.prototype.with`;

const removal = [...Object.keys(lacks), ALSO_LACKS].join(' ').replace(/\s+/g, '; delete ');

/** A JavaScript world of its own: the language as phones have it, and nothing that a browser or Node adds. */
export function startEngine() {
  const global = vm.createContext(vm.constants.DONT_CONTEXTIFY);
  vm.runInContext(`delete ${removal}`, global);
  const HermesInternal = { hasPromise: () => true }; // else React Native brings promises of its own, which don't tell
  return Object.assign(global, { HermesInternal, TextDecoder, TextEncoder, atob, btoa });
}

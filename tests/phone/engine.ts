// What Hermes, the JavaScript engine of phones, lacks compared to Node. Hermes can't run here. The list is for Hermes 260318099
// of React Native 0.88, from its sources, its release notes and the tests that it skips: check these again when the package
// `hermes-compiler` has another version. A feature that may be missing counts as missing.
import vm from 'node:vm';

/** What Hermes lacks although the type check allows it, and what to write instead. `npm run check` reports these. */
export const missingFeatures: Record<string, string> = {
  'Array.prototype.toSorted': 'sort a copy, `[...list].sort(…)`',
  'Array.fromAsync Promise.try': 'write an async function, or use `Promise.all`',
  'Map.prototype.getOrInsert Map.prototype.getOrInsertComputed': 'use `get` and `set`',
  'Iterator.concat': 'spread the iterators into one array',
  'RegExp.escape': 'use `includes`, `startsWith` or `replaceAll`, which need no escaping',
  'Uint8Array.fromBase64 Uint8Array.prototype.toBase64': 'use `atob` and `btoa`',
  'Uint8Array.fromHex Uint8Array.prototype.toHex': 'use `bytesToHex` and `hexToBytes` of @noble/hashes',
  Temporal: 'use dayjs',
  'Intl.Segmenter': 'use `[...text]`',
  'Intl.DisplayNames Intl.DurationFormat Intl.ListFormat Intl.Locale Intl.PluralRules Intl.RelativeTimeFormat':
    'write the Chinese text yourself, as the app has no other language',
};

/** What else Hermes lacks. Only libraries check for these. */
const ALSO_MISSING = `
  Intl.supportedValuesOf Atomics Float16Array SharedArrayBuffer WebAssembly DisposableStack AsyncDisposableStack
  ArrayBuffer.prototype.resize ArrayBuffer.prototype.transfer ArrayBuffer.prototype.transferToFixedLength
  Int8Array.__proto__.prototype.toReversed Int8Array.__proto__.prototype.toSorted Int8Array.__proto__.prototype.with`;

const removal = [...Object.keys(missingFeatures), ALSO_MISSING].join(' ').replace(/\s+/g, '; delete ');

/** Returns a new global object with the language as phones have it, without what browsers and Node add. */
export function startEngine() {
  const global = vm.createContext(vm.constants.DONT_CONTEXTIFY);
  vm.runInContext(`delete ${removal}`, global);
  const HermesInternal = { hasPromise: () => true }; // else React Native uses its own promises, whose rejections Node can't see
  return Object.assign(global, { HermesInternal, TextDecoder, TextEncoder, atob, btoa });
}

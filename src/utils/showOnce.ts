import { OPENING_TIME } from './openOnce';

/**
 * For what opens above the app and doesn't report when it closes: a page of the host, its share sheet, another app. A quick
 * second tap doesn't open the same thing again.
 */
export function showOnce<Args extends unknown[], Answer>(show: (...args: Args) => Answer) {
  let shown = { what: '', at: Number.NEGATIVE_INFINITY };
  return (...args: Args): Answer | undefined => {
    const what = JSON.stringify(args.slice(0, show.length)); // without a press handler's event
    if (what === shown.what && performance.now() - shown.at < OPENING_TIME) return undefined;
    const answer = show(...args); // if this throws, nothing has opened, and the next tap may try again
    shown = { what, at: performance.now() };
    return answer;
  };
}

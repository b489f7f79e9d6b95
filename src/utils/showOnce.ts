import { COVERED_AFTER } from './openOnce';

/**
 * For what opens above the app and doesn't say when it has closed: a page of the host, its share sheet, another app. A hasty
 * second tap doesn't open the same again.
 */
export function showOnce<Args extends unknown[], Answer>(show: (...args: Args) => Answer) {
  let shown = { what: '', at: Number.NEGATIVE_INFINITY };
  return (...args: Args): Answer | undefined => {
    const what = JSON.stringify(args.slice(0, show.length)); // a handler gets the event of its press as well
    if (what === shown.what && performance.now() - shown.at < COVERED_AFTER) return undefined;
    const answer = show(...args); // one that fails has covered nothing
    shown = { what, at: performance.now() };
    return answer;
  };
}

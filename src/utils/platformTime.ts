import { originOf } from './origin';

/** How far the platform's clock is ahead of the phone's, in ms. */
let lead = 0;

/**
 * Takes the time from a readable answer to `address`: the phone's own clock may be wrong by hours. In a WiFi that asks for
 * a login, something else answers, from elsewhere.
 */
export function learnTime({ headers, url }: Response, address: string) {
  const time = Date.parse(headers.get('date') ?? '');
  if (time && originOf(url) === originOf(address)) lead = time - Date.now();
}

/** Now, in ms, as the platform and its object store see it. */
export const platformTime = () => Date.now() + lead;

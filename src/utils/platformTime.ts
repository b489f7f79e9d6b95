/** How far the platform's clock is ahead of the phone's, in ms. */
let lead = 0;

/** Each answer of the platform tells its time: the phone's own may be wrong by hours. */
export function learnTime({ headers }: Response) {
  const time = Date.parse(headers.get('date') ?? '');
  if (time) lead = time - Date.now();
}

/** Now, in ms, as the platform and its object store see it. */
export const platformTime = () => Date.now() + lead;

/** How far the platform's clock is ahead of the phone's, in ms. */
let offset = 0;

/** Reads the platform's time from one of its responses: the phone's own clock may be wrong by hours. */
export function syncPlatformTime({ headers }: Response) {
  const time = Date.parse(headers.get('date') ?? '');
  if (time) offset = time - Date.now();
}

/** The current time in ms by the phone's own clock, right or wrong, only to compare with other times of that clock. */
export const phoneTime = () => Date.now();

/** The current time in ms, by the clock of the platform and its object storage. */
export const platformTime = () => Date.now() + offset;

import dayjs from 'dayjs';
import { readRecord } from '#/utils/readRecord';

/** Reads the fields of `empty` from a page's JSON. Fields that are missing there keep their value from `empty`. */
export function contentIn<Content extends Record<string, string>>(json: string | undefined, empty: Content): Content {
  const stored = readRecord(json);
  const fields = Object.entries(empty).map(([name, value]) => [name, String(stored?.[name] ?? value)]);
  return Object.fromEntries(fields) as Content;
}

/** The age in whole years, as the profile stores it; "" if the birthday is less than a month ago. */
export function ageAt(now: number, birthday: Date) {
  const months = dayjs(now).diff(birthday, 'month');
  return months > 0 ? String(Math.floor(months / 12)) : '';
}

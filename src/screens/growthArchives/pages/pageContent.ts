import dayjs from 'dayjs';
import { readRecord } from '#/utils/readRecord';

/** The fields of `empty` as a page's record holds them; those that are missing or can't be read stay as they are there. */
export function contentIn<Content extends Record<string, string>>(json: string | undefined, empty: Content): Content {
  const stored = readRecord(json);
  const fields = Object.entries(empty).map(([name, value]) => [name, String(stored?.[name] ?? value)]);
  return Object.fromEntries(fields) as Content;
}

/** In whole years, as the profile keeps it; nothing where the birthday is less than a month ago. */
export function ageAt(now: number, birthday: Date) {
  const months = dayjs(now).diff(birthday, 'month');
  return months > 0 ? String(Math.floor(months / 12)) : '';
}

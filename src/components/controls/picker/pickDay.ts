import dayjs from 'dayjs';
import { pickDate } from '#/kit';
import { platformTime } from '#/utils/platformTime';

type Options = Pick<Parameters<typeof pickDate>[0], 'mode' | 'value' | 'maximum'>;

/** Asks for a day, "YYYY-MM-DD", from 2022 on: schools have no older records here. */
export async function pickDay(options: Options = {}) {
  const day = await pickDate({ title: '选择日期', minimum: new Date(2022, 0, 1), ...options });
  return day && dayjs(day).format('YYYY-MM-DD');
}

/** Asks for a month, "YYYY-MM". The wheels open at `month`, or at the current month. */
export const pickMonth = async (month = '', bounds: Pick<Options, 'maximum'> = {}) =>
  (await pickDay({ mode: 'month', ...(month && { value: dayjs(month).toDate() }), ...bounds }))?.slice(0, 7);

/** Asks for a month up to the current one, for pages that have nothing to show for future months. */
export const pickPastMonth = (month: string) => pickMonth(month, { maximum: new Date(platformTime()) });

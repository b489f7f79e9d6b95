import dayjs from 'dayjs';
import { pickDate } from '#/kit';
import { platformTime } from '#/utils/platformTime';

type Question = Pick<Parameters<typeof pickDate>[0], 'mode' | 'value' | 'maximum'>;

/** Asks for a day, "YYYY-MM-DD", from 2022 on: schools have no older records here. */
export async function pickDay(question: Question = {}) {
  const day = await pickDate({ title: '选择日期', minimum: new Date(2022, 0, 1), ...question });
  return day && dayjs(day).format('YYYY-MM-DD');
}

/** Asks for a month, "YYYY-MM". The wheels open at `shown`, or at the current month. */
export const pickMonth = async (shown = '', bounds: Pick<Question, 'maximum'> = {}) =>
  (await pickDay({ mode: 'month', ...(shown && { value: dayjs(shown).toDate() }), ...bounds }))?.slice(0, 7);

/** Asks for a month up to the current one, for pages that have nothing to show for future months. */
export const pickPastMonth = (shown: string) => pickMonth(shown, { maximum: new Date(platformTime()) });

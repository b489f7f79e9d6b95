import dayjs from 'dayjs';
import { pickDate } from '#/kit';
import { platformTime } from '#/utils/platformTime';

type Question = Pick<Parameters<typeof pickDate>[0], 'mode' | 'value' | 'maximum'>;

/** Asks for a day since schools have kept records here, "YYYY-MM-DD". */
export async function pickDay(question: Question = {}) {
  const day = await pickDate({ title: '选择日期', minimum: new Date(2022, 0, 1), ...question });
  return day && dayjs(day).format('YYYY-MM-DD');
}

/** Asks for a month, "YYYY-MM". The wheels open at the one that is shown, or else at this one. */
export const pickMonth = async (shown = '', bounds: Pick<Question, 'maximum'> = {}) =>
  (await pickDay({ mode: 'month', ...(shown && { value: dayjs(shown).toDate() }), ...bounds }))?.slice(0, 7);

/** Asks for a month up to this one, where those to come have nothing to show. */
export const pickPastMonth = (shown: string) => pickMonth(shown, { maximum: new Date(platformTime()) });

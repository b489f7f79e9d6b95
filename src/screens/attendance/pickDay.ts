import dayjs from 'dayjs';
import { pickDate } from '#/kit';
import { platformTime } from '#/utils/platformTime';

type Question = Pick<Parameters<typeof pickDate>[0], 'mode' | 'value' | 'maximum'>;

/** Asks for a day since attendance has been kept, "YYYY-MM-DD". */
export async function pickDay(question: Question = {}) {
  const day = await pickDate({ title: '选择日期', minimum: new Date(2022, 0, 1), ...question });
  return day && dayjs(day).format('YYYY-MM-DD');
}

/** Asks for a month up to this one, "YYYY-MM". */
export const pickMonth = async () => (await pickDay({ mode: 'month', maximum: new Date(platformTime()) }))?.slice(0, 7);

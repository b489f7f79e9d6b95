import dayjs from 'dayjs';
import { pickDate } from '#/kit';

/** Asks for a month up to this one, "YYYY-MM". */
export async function pickMonth() {
  const day = await pickDate({
    title: '选择日期',
    mode: 'month',
    minimum: new Date(2022, 0, 1),
    maximum: new Date(),
  });
  return day && dayjs(day).format('YYYY-MM');
}

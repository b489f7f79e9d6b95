import dayjs from 'dayjs';
import { FormItem, pickDate } from '#/kit';
import { startDay } from '#/utils/dates';

const titles = { birthday: '出生日期', entryDate: '入园日期' };
export type DayField = keyof typeof titles;

/** The days are "YYYY-MM-DD". */
type Props = Record<DayField, string | null> & { onChange: (field: DayField, day: string) => void };

/** A child's birthday and entry date. */
export function ChildDates({ onChange, ...days }: Props) {
  const choose = async (field: DayField) => {
    const date = await pickDate({ title: `选择${titles[field]}`, value: startDay(days[field]) });
    if (date) onChange(field, dayjs(date).format('YYYY-MM-DD'));
  };
  return (['birthday', 'entryDate'] as const).map((field) => (
    <FormItem key={field} title={titles[field]} value={days[field]} onPress={() => choose(field)} />
  ));
}

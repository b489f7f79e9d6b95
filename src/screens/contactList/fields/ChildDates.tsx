import { FormItem, pickDate } from '#/kit';

const titles = { birthday: '出生日期', entryDate: '入园日期' };
export type DayField = keyof typeof titles;

type Props = Record<DayField, string | null> & { onChange: (field: DayField, date: Date) => void };

/** When a child was born and came to the school. */
export function ChildDates({ onChange, ...dates }: Props) {
  const choose = async (field: DayField) => {
    const date = await pickDate({ title: `选择${titles[field]}` });
    if (date) onChange(field, date);
  };
  return (['birthday', 'entryDate'] as const).map((name) => (
    <FormItem key={name} title={titles[name]} value={dates[name]} onPress={() => choose(name)} />
  ));
}

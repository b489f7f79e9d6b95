import { useRef, useState } from 'react';
import { DateTimePicker, type PickedDate } from '#/components/controls/picker';
import { FormItem, type SheetHandle } from '#/kit';

const titles = { birthday: '出生日期', entryDate: '入园日期' };
export type DayField = keyof typeof titles;

type Props = Record<DayField, string | null> & { onChange: (field: DayField, picked: PickedDate) => void };

/** A child's birthday and entry date: two rows that share one date picker. */
export function ChildDates({ onChange, ...dates }: Props) {
  const sheet = useRef<SheetHandle>(null);
  const [field, setField] = useState<DayField>('birthday');
  const open = (next: DayField) => {
    setField(next);
    sheet.current?.show();
  };
  return (
    <>
      {(['birthday', 'entryDate'] as const).map((name) => (
        <FormItem key={name} title={titles[name]} value={dates[name]} onPress={() => open(name)} />
      ))}
      <DateTimePicker
        ref={sheet}
        title={`选择${titles[field]}`}
        getDateCallBack={(picked) => onChange(field, picked)}
      />
    </>
  );
}

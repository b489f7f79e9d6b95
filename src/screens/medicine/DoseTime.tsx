import { useRef } from 'react';
import { DateTimePicker } from '#/components/controls/picker';
import { ListRow, type SheetHandle } from '#/kit';
import { parseTime } from '#/utils/dates';

/** "2026年11月30日 12时00分" */
export const doseTimeText = (time?: number | null) => parseTime(time, '{y}年{m}月{d}日 {h}时{i}分') ?? '';

type Props = {
  /** Unix seconds; nothing until it has been chosen. */
  value: number | null;
  placeholder: string;
  onChange: (time: number) => void;
};

/** The row of a form that says when a medicine is given. */
export function DoseTime({ value, placeholder, onChange }: Props) {
  const sheet = useRef<SheetHandle>(null);
  return (
    <>
      <ListRow
        title="服药时间："
        value={doseTimeText(value)}
        placeholder={placeholder}
        onPress={() => sheet.current?.show()}
      />
      <DateTimePicker
        ref={sheet}
        elementId="medicineCreatePicker"
        title="选择服药时间"
        mode="datetime"
        getDateCallBack={({ date }) => onChange(Math.floor(date.getTime() / 1000))}
      />
    </>
  );
}

import { useState } from 'react';
import { ListRow, pickDate } from '#/kit';
import { parseTime } from '#/utils/dates';

/** "2026年11月30日 12时00分" */
export const doseTimeText = (time?: number | null) => parseTime(time, '{y}年{m}月{d}日 {h}时{i}分') ?? '';

type Props = {
  /** Unix seconds; null or 0 until it has been chosen. */
  value: number | null;
  placeholder: string;
  onChange: (time: number) => void;
};

/** The row of a form that says when a medicine is given. */
export function DoseTime({ value, placeholder, onChange }: Props) {
  const [chosen, setChosen] = useState<Date>(); // undefined at first: then the wheel starts at the current time
  const choose = async () => {
    const time = await pickDate({ title: '选择服药时间', mode: 'datetime', value: chosen });
    if (!time) return;
    setChosen(time);
    onChange(Math.floor(time.getTime() / 1000));
  };
  return <ListRow title="服药时间：" value={doseTimeText(value)} placeholder={placeholder} onPress={choose} />;
}

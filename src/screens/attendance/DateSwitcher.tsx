import dayjs from 'dayjs';
import { useRef } from 'react';
import { DateTimePicker } from '#/components/controls/picker';
import { MonthLine, type SheetHandle, toast } from '#/kit';
import type { DateType } from './tabs/DayMonthSwitch';
import { useToday } from './useToday';

type Props = {
  /** A day "YYYY-MM-DD", or a month "YYYY-MM". */
  currDateText: string;
  changeCurrDate: (date: string) => void;
  dateType?: DateType;
  /** Another one for each switcher of a screen. */
  elementKey: string;
};

const units = {
  1: { unit: 'day', format: 'YYYY-MM-DD' },
  2: { unit: 'month', format: 'YYYY-MM' },
} as const;

/** The day or the month that a page shows. It goes no further than today. */
export function DateSwitcher({ currDateText, changeCurrDate, dateType = 1, elementKey }: Props) {
  const picker = useRef<SheetHandle>(null);
  const { unit, format } = units[dateType];
  const shown = dayjs(currDateText);
  const isPast = shown.isBefore(useToday(), unit);
  const move = (steps: number) => () => changeCurrDate(shown.startOf(unit).add(steps, unit).format(format));

  const choose = (date: Date) => {
    if (dayjs(date).isAfter(dayjs(), unit)) toast.bottom('所选日期不能大于当前日期！！');
    else changeCurrDate(dayjs(date).format(format));
  };

  return (
    <>
      <MonthLine
        title={currDateText}
        unit={unit}
        onPressTitle={() => picker.current?.show()}
        onBack={move(-1)}
        onForward={isPast ? move(1) : undefined}
      />
      <DateTimePicker
        ref={picker}
        elementId={`switchTime${elementKey}`}
        title="选择日期"
        minimumDate={new Date(2022, 0, 1)}
        getDateCallBack={({ date }) => choose(date)}
      />
    </>
  );
}

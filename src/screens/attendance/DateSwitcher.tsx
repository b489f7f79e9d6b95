import dayjs from 'dayjs';
import { pickDay } from '#/components/controls/picker/pickDay';
import { MonthLine, toast } from '#/kit';
import { today, useToday } from '#/services/useToday';
import type { DateType } from './DayMonthSwitch';

type Props = {
  /** A day "YYYY-MM-DD", or a month "YYYY-MM". */
  currDateText: string;
  changeCurrDate: (date: string) => void;
  dateType?: DateType;
};

const units = {
  1: { unit: 'day', format: 'YYYY-MM-DD' },
  2: { unit: 'month', format: 'YYYY-MM' },
} as const;

/** Shows the day or month of a page, and switches to another one, up to today. */
export function DateSwitcher({ currDateText, changeCurrDate, dateType = 1 }: Props) {
  const { unit, format } = units[dateType];
  const shown = dayjs(currDateText);
  const isPast = shown.isBefore(useToday(), unit);
  const move = (steps: number) => () => changeCurrDate(shown.startOf(unit).add(steps, unit).format(format));

  const choose = async () => {
    const day = await pickDay({ value: shown.toDate() });
    if (!day) return;
    if (dayjs(day).isAfter(today(), unit)) toast.bottom('所选日期不能大于当前日期！！');
    else changeCurrDate(dayjs(day).format(format));
  };

  return (
    <MonthLine
      title={currDateText}
      unit={unit}
      onPressTitle={choose}
      onBack={move(-1)}
      onForward={isPast ? move(1) : undefined}
    />
  );
}

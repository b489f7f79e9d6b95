import { useEffect, useEffectEvent, useState } from 'react';
import { type DateBounds, type DateMode, type DateParts, dateOf, dateWheels, nearestDate, partsOf } from './dateWheels';
import { Wheel } from './Wheel';
import { WheelBand } from './WheelBand';

type Props = DateBounds & {
  mode?: DateMode;
  value: Date;
  /** Also called at once if the wheels can't show `value`, with the date that they show instead. */
  onChange: (date: Date) => void;
};

/** Wheels for a day, a time, both, or a month, which keeps the day of `value` if possible. */
export function DateWheel({ mode = 'date', value, onChange, minimum, maximum }: Props) {
  /** The last date passed to `onChange`, the date that the user has requested, and the wheel turned last. */
  const [last, setLast] = useState<{ date: Date; requested: DateParts; part?: number }>();
  const start = nearestDate(value, { minimum, maximum });
  const requested = last?.date.getTime() === start.getTime() ? last.requested : partsOf(start);
  const { shown, wheels } = dateWheels(requested, mode, { minimum, maximum });

  const applyDate = (next: DateParts, part?: number) => {
    const date = dateOf(dateWheels(next, mode, { minimum, maximum }).shown);
    setLast({ date, requested: next, part });
    onChange(date);
  };
  const onWheelTurn = (part: number, to: number) => {
    const from = part === last?.part ? requested : shown;
    applyDate(from.map((old, index) => (index === part ? to : old)) as DateParts, part);
  };

  const shownText = String(shown);
  const valueText = String(partsOf(value));
  const correctValue = useEffectEvent(() => applyDate(shown));
  useEffect(() => {
    if (shownText !== valueText) correctValue();
  }, [shownText, valueText]);

  return (
    <WheelBand>
      {wheels.map(({ part, name, first, index, labels }) => (
        <Wheel
          key={part}
          name={name}
          labels={labels}
          index={index}
          share={part === 0 ? 1.25 : 1} // a year needs more room
          onTurn={(row) => onWheelTurn(part, first + row)}
        />
      ))}
    </WheelBand>
  );
}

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
  /** The last date passed to `onChange`, the date that the user wished for, and the wheel turned last. */
  const [held, setHeld] = useState<{ date: Date; wish: DateParts; part?: number }>();
  const given = nearestDate(value, { minimum, maximum });
  const wish = held?.date.getTime() === given.getTime() ? held.wish : partsOf(given);
  const { shown, wheels } = dateWheels(wish, mode, { minimum, maximum });

  const give = (next: DateParts, part?: number) => {
    const date = dateOf(dateWheels(next, mode, { minimum, maximum }).shown);
    setHeld({ date, wish: next, part });
    onChange(date);
  };
  const turn = (part: number, to: number) => {
    const from = part === held?.part ? wish : shown;
    give(from.map((old, index) => (index === part ? to : old)) as DateParts, part);
  };

  const inSight = String(shown);
  const inHand = String(partsOf(value));
  const correct = useEffectEvent(() => give(shown));
  useEffect(() => {
    if (inSight !== inHand) correct();
  }, [inSight, inHand]);

  return (
    <WheelBand>
      {wheels.map(({ part, name, first, index, labels }) => (
        <Wheel
          key={part}
          name={name}
          labels={labels}
          index={index}
          share={part === 0 ? 1.25 : 1} // a year needs more room
          onTurn={(row) => turn(part, first + row)}
        />
      ))}
    </WheelBand>
  );
}

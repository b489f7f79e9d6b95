import { useEffect, useEffectEvent, useState } from 'react';
import { type DateBounds, type DateMode, type DateParts, dateOf, dateWheels, nearestDate, partsOf } from './dateWheels';
import { Wheel } from './Wheel';
import { WheelBand } from './WheelBand';

type Props = DateBounds & {
  mode?: DateMode;
  value: Date;
  /** Also told at once when the wheels can't show `value`: what is in sight is what counts. */
  onChange: (date: Date) => void;
};

/** Wheels for a day, a time, both, or a month, which keeps the day of `value` as far as it can. */
export function DateWheel({ mode = 'date', value, onChange, minimum, maximum }: Props) {
  /** The date given out last, and what the user wished for with the wheel turned last. */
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
          share={part === 0 ? 1.25 : 1} // a year is longer
          onTurn={(row) => turn(part, first + row)}
        />
      ))}
    </WheelBand>
  );
}

import { useEffect, useEffectEvent, useState } from 'react';
import { type DateBounds, type DateMode, type DateParts, dateOf, dateWheels, partsOf } from './dateWheels';
import { Wheel } from './Wheel';
import { WheelBand } from './WheelBand';

type Props = DateBounds & {
  mode?: DateMode;
  value: Date;
  /** Also told at once when `value` lies outside the bounds: what is in sight is what counts. */
  onChange: (date: Date) => void;
};

/** Wheels for a day, a time, both, or a month, which keeps the day of `value` as far as it can. */
export function DateWheel({ mode = 'date', value, onChange, minimum, maximum }: Props) {
  /** The date given out last, and what the user wished for with the wheel turned last. */
  const [held, setHeld] = useState<{ date: Date; wish: DateParts; part?: number }>();
  const isOwn = held?.date.getTime() === value.getTime();
  const wish = isOwn && held ? held.wish : partsOf(value);
  const { shown, wheels } = dateWheels(wish, mode, { minimum, maximum });

  const give = (next: DateParts, part?: number) => {
    const date = dateOf(dateWheels(next, mode, { minimum, maximum }).shown);
    setHeld({ date, wish: next, part });
    onChange(date);
  };
  const turn = (part: number, to: number) => {
    const from = part === held?.part ? wish : shown;
    give(from.map((value, index) => (index === part ? to : value)) as DateParts, part);
  };

  const differs = String(shown) !== String(partsOf(value));
  const correct = useEffectEvent(() => give(shown));
  useEffect(() => {
    if (differs) correct();
  }, [differs]);

  return (
    <WheelBand>
      {wheels.map(({ part, name, first, index, labels }) => (
        <Wheel key={part} name={name} labels={labels} index={index} onTurn={(row) => turn(part, first + row)} />
      ))}
    </WheelBand>
  );
}

import { useEffect, useEffectEvent } from 'react';
import { chosenOf, columnsOf, type WheelOption } from './options';
import { Wheel } from './Wheel';
import { WheelBand } from './WheelBand';

type Props<Option extends WheelOption> = {
  options: readonly Option[];
  /** One value for each wheel, from the left. */
  value: readonly Option['value'][];
  /** Also called at once if the wheels can't show `value`, with the value that they show instead. */
  onChange: (value: Option['value'][], chosen: Option[]) => void;
  name?: string;
};

/** Wheels for options: one for each level of the options. Each shows the children of the row that is chosen to its left. */
export function WheelPicker<Option extends WheelOption>({ options, value, onChange, name }: Props<Option>) {
  const columns = columnsOf(options, value);
  const shown = valuesOf(columns);
  const notifyChange = (next: typeof columns) => onChange(valuesOf(next), chosenOf(next));

  const shownText = String(shown);
  const valueText = String(value);
  const correctValue = useEffectEvent(() => notifyChange(columns));
  useEffect(() => {
    if (shownText !== valueText) correctValue();
  }, [shownText, valueText]);

  return (
    <WheelBand>
      {columns.map((column, level) => (
        <Wheel
          // biome-ignore lint/suspicious/noArrayIndexKey: a wheel is identified by its position
          key={level}
          name={name}
          labels={column.options.map((option) => option.label)}
          index={column.index}
          onTurn={(row) => {
            const chosen = column.options[row]?.value;
            if (chosen !== undefined) notifyChange(columnsOf(options, [...shown.slice(0, level), chosen]));
          }}
        />
      ))}
    </WheelBand>
  );
}

const valuesOf = <Option extends WheelOption>(columns: ReturnType<typeof columnsOf<Option>>) =>
  chosenOf(columns).map((option): Option['value'] => option.value);

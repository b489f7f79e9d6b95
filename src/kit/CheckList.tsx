import { OptionList, type Options } from './OptionList';

type Props<Value> = Options<Value> & { value: readonly Value[]; onChange: (value: Value[]) => void };

/** Any of several; they come back in the order of the options. */
export function CheckList<Value extends string | number>({ value, onChange, ...options }: Props<Value>) {
  const toggle = (pressed: Value) => {
    const values = options.options.map((option) => option.value);
    onChange(values.filter((each) => value.includes(each) !== (each === pressed)));
  };
  return <OptionList {...options} role="checkbox" isChosen={(each) => value.includes(each)} onPress={toggle} />;
}

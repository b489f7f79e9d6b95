import { OptionList, type Options } from './OptionList';

type Props<Value> = Options<Value> & { value: readonly Value[]; onChange: (value: Value[]) => void };

/** Lets the user choose any number of options. `onChange` gets them in the order of `options`. */
export function CheckList<Value extends string | number>({ value, onChange, ...options }: Props<Value>) {
  const toggle = (pressed: Value) => {
    const values = options.options.map((option) => option.value);
    onChange(values.filter((each) => value.includes(each) !== (each === pressed)));
  };
  return <OptionList {...options} role="checkbox" isChosen={(each) => value.includes(each)} onPress={toggle} />;
}

import { OptionList, type Options } from './OptionList';

type Props<Value> = Options<Value> & { value: Value | undefined; onChange: (value: Value) => void };

/** Lets the user choose one of several options. */
export function RadioList<Value extends string | number>({ value, onChange, ...options }: Props<Value>) {
  return <OptionList {...options} role="radio" isChosen={(each) => each === value} onPress={onChange} />;
}

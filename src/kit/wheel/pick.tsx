import { type ReactNode, useState } from 'react';
import { openModal } from '#/kit/modal/openModal';
import { type OnConfirm, useConfirmOnce } from '#/kit/modal/useConfirmOnce';
import { SheetHeader } from '#/kit/sheet/SheetHeader';
import { platformTime } from '#/utils/platformTime';
import { DateWheel } from './DateWheel';
import type { DateBounds, DateMode } from './dateWheels';
import { chosenOf, columnsOf, type WheelOption, type WheelValue } from './options';
import { WheelPicker } from './WheelPicker';

type DateQuestion = DateBounds & { title?: string; mode?: DateMode; value?: Date };
type OptionQuestion<Option> = Header<Option[]> & { options: readonly Option[]; value?: readonly WheelValue[] };
type Header<Value> = {
  title?: string;
  /** Called when the user taps "确定". The sheet closes when this has finished, and stays open if it fails or returns false. */
  onConfirm?: OnConfirm<Value>;
};

/** Asks for a date on wheels. Returns undefined unless the user taps "确定". */
export function pickDate({ value = new Date(platformTime()), mode, minimum, maximum, title }: DateQuestion) {
  return pick({ title }, value, (date, change) => (
    <DateWheel mode={mode} minimum={minimum} maximum={maximum} value={date} onChange={change} />
  ));
}

/** Asks for one of the options or, if they have children, for one of each level. Without options, "确定" does nothing. */
export function pickOptions<Option extends WheelOption>({ options, value = [], ...header }: OptionQuestion<Option>) {
  const onConfirm = options.length > 0 ? header.onConfirm : () => false;
  return pick({ ...header, onConfirm }, chosenOf(columnsOf(options, value)), (chosen, change) => (
    <WheelPicker options={options} value={chosen.map((option) => option.value)} onChange={(_, next) => change(next)} />
  ));
}

type RenderWheels<Value> = (value: Value, change: (next: Value) => void) => ReactNode;

function pick<Value>(
  header: Header<Value>,
  start: Value,
  renderWheels: RenderWheels<Value>,
): Promise<Value | undefined> {
  return new Promise((resolve) => {
    const answer = (value?: Value) => {
      modal.close();
      resolve(value);
    };
    const modal = openModal({
      position: 'bottom',
      onClose: () => answer(),
      children: <Picker {...header} start={start} renderWheels={renderWheels} onAnswer={answer} />,
    });
  });
}

type PickerProps<Value> = Header<Value> & {
  start: Value;
  renderWheels: RenderWheels<Value>;
  onAnswer: (value?: Value) => void;
};

function Picker<Value>({ start, renderWheels, onAnswer, onConfirm, title }: PickerProps<Value>) {
  const [value, setValue] = useState(start);
  const { isBusy, confirm } = useConfirmOnce(onConfirm, onAnswer);
  return (
    <>
      <SheetHeader title={title} isDisabled={isBusy} onCancel={() => onAnswer()} onConfirm={() => confirm(value)} />
      {renderWheels(value, setValue)}
    </>
  );
}

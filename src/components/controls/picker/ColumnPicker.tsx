import { type ReactNode, type Ref, useState } from 'react';
import { Sheet, type SheetHandle, SheetHeader, useSheet } from '#/kit';
import { type CustField, type Groups, itemsOf, labelOfGroup, type Pair, startRows } from './columns';
import { ScrollPicker } from './ScrollPicker';

type OneColumn<Item> = {
  columnNum?: 1;
  dataSource: readonly Item[];
  /** The current record's id: the value of its field `custField.value`. */
  value?: string | number | null;
  onSubmit?: (item: Item) => void;
};
type TwoColumns<Item> = {
  columnNum: 2;
  dataSource: Groups<Item>;
  value?: Pair<Partial<Item>>;
  onSubmit?: (pair: Pair<Item>) => void;
};
type Choice<Item> = OneColumn<Item> | TwoColumns<Item>;

type SheetProps = { ref?: Ref<SheetHandle>; elementId?: string; title?: string; custField?: CustField };

/** A sheet with a wheel of records, or with two for groups and their records. It opens at `value`. */
export function ColumnPicker<Item extends object>(props: SheetProps & TwoColumns<Item>): ReactNode;
export function ColumnPicker<Item extends object>(props: SheetProps & OneColumn<Item>): ReactNode;
export function ColumnPicker<Item extends object>({ ref, elementId, ...choice }: SheetProps & Choice<Item>) {
  const sheet = useSheet(ref);
  return (
    <Sheet ref={sheet} id={elementId || 'oneColumnPicker'} resetsOnOpen>
      <Content {...choice} onClose={() => sheet.current?.close()} />
    </Sheet>
  );
}

type ContentProps<Item> = SheetProps & Choice<Item> & { onClose: () => void };

/** Resets the wheels when the records or the value change, but not when a re-render passes an equal list. */
function Content<Item extends object>(props: ContentProps<Item>) {
  const { dataSource, value, columnNum, custField } = props;
  return <Columns key={JSON.stringify([dataSource, value, columnNum, custField])} {...props} />;
}

function Columns<Item extends object>({ onClose, ...choice }: ContentProps<Item>) {
  const { title, dataSource, columnNum = 1, value, custField } = choice;
  const [start] = useState(() => startRows<Item>(dataSource, columnNum, value, custField?.value ?? 'value'));
  const [pending, setPending] = useState<Partial<Pair<Item>>>(() => ({
    one: itemsOf<Item>(dataSource, columnNum, start[1])[start[0]],
    two: columnNum === 2 ? labelOfGroup(dataSource[start[1]]) : '',
  }));

  const confirm = () => {
    const { one, two = '' } = pending;
    if (!one) return;
    onClose();
    if (choice.columnNum === 2) choice.onSubmit?.({ one, two });
    else choice.onSubmit?.(one);
  };

  return (
    <>
      <SheetHeader title={title} onCancel={onClose} onConfirm={confirm} />
      <ScrollPicker<Item>
        dataSource={dataSource}
        columnNum={columnNum}
        custField={custField}
        selectedIndexs={start}
        itemHeight={60}
        wrapperColor="#FFFFFF"
        highlightColor="#F6F6F6"
        highlightBorderWidth={1}
        onValueChange={setPending}
      />
    </>
  );
}

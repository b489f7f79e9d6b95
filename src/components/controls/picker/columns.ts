/** The names of the fields that identify a record and that label it. */
export type CustField = { value?: string; title?: string };

/** Groups of records. Each group is an object with one key: the group's label. */
export type Groups<Item> = readonly Readonly<Record<string, readonly Item[]>>[];

/** A record and the label of its group. */
export type Pair<Item> = { one: Item; two: string };

/** The selected rows of the wheels. The right (or only) wheel comes first. */
export type Rows = readonly [right: number, left: number];

export const labelOfGroup = (group: object = {}) => Object.keys(group)[0] ?? '';

/** The records on the right (or only) wheel. */
export function itemsOf<Item>(data: readonly Item[] | Groups<Item>, columnNum: number, left: number): readonly Item[] {
  if (columnNum !== 2) return data as readonly Item[];
  const group = (data as Groups<Item>)[left];
  return group?.[labelOfGroup(group)] ?? [];
}

/** The rows of a form's value, or the first row if it isn't found. The number 2 and the text "2" count as equal. */
export function startRows<Item>(
  data: readonly Item[] | Groups<Item>,
  columnNum: number,
  value: unknown,
  idField: string,
): Rows {
  const { one, two } = columnNum === 2 ? ((value ?? {}) as Partial<Pair<Item>>) : {};
  const idOf = (item: unknown) => String((item as Record<string, unknown> | undefined)?.[idField]);
  const selectedId = columnNum === 2 ? idOf(one) : String(value);
  const left = columnNum === 2 ? rowOf(data, (group) => labelOfGroup(group as object) === two) : 0;
  return [rowOf(itemsOf(data, columnNum, left), (item) => idOf(item) === selectedId), left];
}

const rowOf = (items: readonly unknown[], matches: (item: unknown) => boolean) => Math.max(items.findIndex(matches), 0);

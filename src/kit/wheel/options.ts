export type WheelValue = string | number;

/** A row of a wheel. Its children, if the rows have any, are the rows of the wheel to its right. */
export type WheelOption = { label: string; value: WheelValue; children?: readonly WheelOption[] };

type Column<Option> = { options: readonly Option[]; index: number };

/**
 * The wheels along `path`, from the left. If a value in `path` is missing or unknown, its wheel shows the first row. The number 2
 * and the text "2" count as equal.
 */
export function columnsOf<Option extends WheelOption>(
  options: readonly Option[],
  path: readonly WheelValue[],
): Column<Option>[] {
  const index = Math.max(
    options.findIndex((option) => String(option.value) === String(path[0])),
    0,
  );
  const children = options[index]?.children as readonly Option[] | undefined;
  return [{ options, index }, ...(children ? columnsOf(children, path.slice(1)) : [])];
}

/** The option that each wheel shows. */
export const chosenOf = <Option>(columns: readonly Column<Option>[]) =>
  columns.flatMap(({ options, index }) => options[index] ?? []);

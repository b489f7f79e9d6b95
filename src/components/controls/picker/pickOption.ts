import { pickOptions } from '#/kit';

/** Asks for one option of a code table on a wheel, which starts at `value`, and returns its code. */
export async function pickOption<Value extends string | number>(
  title: string,
  options: readonly { title: string; value: Value }[],
  value?: string | number | null,
): Promise<Value | undefined> {
  const rows = options.map((option) => ({ label: option.title, value: option.value }));
  const [chosen] = (await pickOptions({ title, options: rows, value: value == null ? [] : [value] })) ?? [];
  return chosen?.value;
}

import { pickOptions, toast } from '#/kit';
import type { Id } from '#/services/serviceAddresses';

export type TermOption = { label: string; value: Id };

/** Asks for one of the school's terms on a wheel, which starts at `value`. */
export async function pickTerm(terms: readonly TermOption[], value: Id): Promise<TermOption | undefined> {
  if (terms.length === 0) {
    toast.middle('没有设置学期');
    return undefined;
  }
  const [chosen] = (await pickOptions({ title: '请选择学期', options: terms, value: [value] })) ?? [];
  return chosen;
}

import type { FormFields, FormValues } from './formSchema';
import { getLabel } from './getLabel';

type Line = { title: string; text?: string | number };

/** The first two answers of a form. A group among them, or each card in a list, is replaced by its own first two answers. */
export function summaryOf(form?: FormFields | null, formData: FormValues = {}): Line[] {
  return Object.keys(formData)
    .filter((key) => form?.[key]?.['x-hidden'] !== true)
    .sort((a, b) => (form?.[a]?.order ?? 0) - (form?.[b]?.order ?? 0))
    .slice(0, 2)
    .flatMap((key) => {
      const field = form?.[key];
      const value = formData[key];
      if (!field) return []; // it still counts as one of the two
      const { widget, title = '', properties, items } = field;
      if (widget === 'group' || widget === 'card') return summaryOf(properties, isValues(value) ? value : {});
      if (widget !== 'cardList') return [{ title, text: getLabel(value, field) }];
      return Array.isArray(value) && items ? value.flatMap((row) => summaryOf({ card: items }, { card: row })) : [];
    });
}

const isValues = (value: unknown): value is FormValues => typeof value === 'object' && value !== null;

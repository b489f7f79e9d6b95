import { type Field, id, list, number, optional, record, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import type { Nutrients } from './records.ts';

/** The nutrients that are sent with a day and with a dish. */
export const nutrients: Field<Nutrients> = (value) => {
  const isRight =
    typeof value === 'object' &&
    value !== null &&
    Object.values(value).every((amount) => amount === null || typeof amount === 'number');
  return isRight ? (value as Nutrients) : refuse(400, '营养数据格式不正确');
};

/** The ingredients of a dish. Their grams are sent as a number, or as the text that was typed. */
export const dishLines = list(
  '食材',
  record({
    ingredientId: id('食材'),
    id: optional(id('食材')),
    ingredientName: text('食材名称', 50),
    amount: optional(number('用量', 0), 0),
    diet: optional(nutrients, {} as Nutrients),
  }),
);

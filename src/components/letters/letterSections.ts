import { letterKeyArr } from '#/utils/optionTables';
import { PinyinUtil } from '#/utils/pinyin';

/** What stands under one letter. */
export type LetterSection<Item> = { title: string; data: Item[] };

/** The rows of a list: each letter, and what stands under it. */
export type LetterRow<Item> = { key: string } & (
  | { letter: string; item?: undefined }
  | { item: Item; letter?: undefined; isLast: boolean }
);

export const letterOf = (name: string) => PinyinUtil.getFirstLetterStr(name).toUpperCase();

/** Everybody under the letters A to Z, in the order given; whose name begins otherwise comes last, under "$". */
export function alphabetSections<Item extends { name: string }>(items: readonly Item[]): LetterSection<Item>[] {
  const others: LetterSection<Item> = { title: '$', data: [] };
  const letters = new Map(letterKeyArr.map((title) => [title, { title, data: [] as Item[] }]));
  for (const item of items) (letters.get(letterOf(item.name)) ?? others).data.push(item);
  return [...letters.values(), others].filter(({ data }) => data.length > 0);
}

/** The sections as rows of one list; where each row begins; which of them are letters. */
export function layOutSections<Item extends object>(
  sections: readonly LetterSection<Item>[],
  heights: { letter: number; item: number },
) {
  const rows: LetterRow<Item>[] = [];
  const tops: number[] = [];
  const letters: number[] = [];
  let top = 0;
  for (const { title, data } of sections) {
    letters.push(rows.length);
    rows.push({ key: title, letter: title });
    tops.push(top);
    top += heights.letter;
    for (const [index, item] of data.entries()) {
      const id = 'id' in item ? item.id : index;
      rows.push({ key: `${title} ${id}`, item, isLast: index === data.length - 1 });
      tops.push(top);
      top += heights.item;
    }
  }
  return { rows, tops, letters };
}

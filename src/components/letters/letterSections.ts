import { letterKeyArr } from '#/utils/optionTables';
import { PinyinUtil } from '#/utils/pinyin';

/** The items under one letter. */
export type LetterSection<Item> = { title: string; data: Item[] };

/** A row of the list: a letter, or an item under it. */
export type LetterRow<Item> = { key: string } & (
  | { letter: string; item?: undefined }
  | { item: Item; letter?: undefined; isLast: boolean }
);

export const letterOf = (name: string) => PinyinUtil.getFirstLetterStr(name).toUpperCase();

/** Groups items by the first letters of their names, A to Z, and keeps their order. Other names come last, under "$". */
export function alphabetSections<Item extends { name: string }>(items: readonly Item[]): LetterSection<Item>[] {
  const others: LetterSection<Item> = { title: '$', data: [] };
  const letters = new Map(letterKeyArr.map((title) => [title, { title, data: [] as Item[] }]));
  for (const item of items) (letters.get(letterOf(item.name)) ?? others).data.push(item);
  return [...letters.values(), others].filter(({ data }) => data.length > 0);
}

/** Returns the rows of all sections as one list, the top of each row, and the indexes of the rows that are letters. */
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

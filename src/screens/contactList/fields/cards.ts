/** An attendance card in the form; `id` is the row's key. */
export type CardDraft = { id: number; name: string };

/** Returns a row for each card, or one empty row if there are none. */
export const cardDrafts = (cardList?: string[] | null): CardDraft[] =>
  (cardList?.length ? cardList : ['']).map((name, index) => ({ id: index + 1, name }));

export const addCardRow = (cards: CardDraft[]): CardDraft[] => [
  ...cards,
  { id: (cards.at(-1)?.id ?? 0) + 1, name: '' },
];

/** The card numbers to send, without empty rows. */
export const cardNumbers = (cards: CardDraft[]) => cards.map(({ name }) => name).filter((name) => name.trim());

/** The index of the first invalid card number, or -1. */
export const findInvalidCard = (cards: CardDraft[]) =>
  cards.findIndex(({ name }) => name.trim() && !/^[a-zA-Z0-9]+$/.test(name));

export function cardProblem(cards: CardDraft[]) {
  const index = findInvalidCard(cards);
  return index < 0 ? undefined : `卡号必须由字母或数字组成,考勤卡号${index + 1}格式错误`;
}

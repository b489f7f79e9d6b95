/** An attendance card as it is typed; `id` tells the rows apart. */
export type CardDraft = { id: number; name: string };

/** A row for each card; without any there is one to fill in. */
export const cardDrafts = (cardList?: string[] | null): CardDraft[] =>
  (cardList?.length ? cardList : ['']).map((name, index) => ({ id: index + 1, name }));

export const withCard = (cards: CardDraft[]): CardDraft[] => [...cards, { id: (cards.at(-1)?.id ?? 0) + 1, name: '' }];

/** The numbers that go to the platform. */
export const cardNumbers = (cards: CardDraft[]) => cards.map(({ name }) => name).filter((name) => name.trim());

/** Where the first number stands that no card can have, else -1. */
export const faultyCard = (cards: CardDraft[]) =>
  cards.findIndex(({ name }) => name.trim() && !/^[a-zA-Z0-9]+$/.test(name));

export function cardProblem(cards: CardDraft[]) {
  const index = faultyCard(cards);
  return index < 0 ? undefined : `卡号必须由字母或数字组成,考勤卡号${index + 1}格式错误`;
}

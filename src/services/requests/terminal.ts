import { filled, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// What the school's attendance terminals know people by: cards and faces.

/** `status` 1: the school has a face terminal. */
export const getFaceState = question(
  () => ({ url: eduUrl`/v1/contact/faces/status`, method: 'get', isForAnyChild: true }),
  filled<{ status?: number }>,
);

/** `userType`: 0 a child, 1 a member of staff. */
export type CardOwner = { id: Id; userType: 0 | 1 };

export const getCardList = question(
  (params: CardOwner) => ({ url: eduUrl`/v1/contact/cards`, method: 'get', params, isForAnyChild: true }),
  // Without any list it was not read: the cards would be lost when one is added to it.
  ({ cardList }: { cardList?: string[] | null }) => (cardList === null ? [] : cardList),
);

/** `cardList` replaces all cards of the person: screens use `changeCards`. */
export const bindCard = (data: CardOwner & { cardList: string[] }) =>
  requestClient({ url: eduUrl`/v1/contact/cards/${data.id}`, method: 'patch', data, isForAnyChild: true });

/** Changes the cards that the person has at this moment. */
export const changeCards = async (owner: CardOwner, edit: (cards: string[]) => string[]) =>
  bindCard({ ...owner, cardList: edit(await getCardList(owner)) });

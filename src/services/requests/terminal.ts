import { maybeEmpty, question } from '#/services/question';
import { requestClient } from '#/services/requestClient';
import { eduUrl, type Id } from '#/services/serviceAddresses';

// The cards and faces by which the school's attendance terminals recognise people.

/** `status` 1: the school has a face terminal. Any other answer means that it has none. */
export const getFaceState = question(
  () => ({ url: eduUrl`/v1/contact/faces/status`, method: 'get', isForAnyChild: true }),
  maybeEmpty<{ status?: number }>,
);

/** `userType`: 0 a child, 1 a member of staff. */
export type CardOwner = { id: Id; userType: 0 | 1 };

export const getCardList = question(
  (params: CardOwner) => ({ url: eduUrl`/v1/contact/cards`, method: 'get', params, isForAnyChild: true }),
  // null means no cards. A missing list is a failure: `changeCards` would overwrite the stored cards.
  ({ cardList }: { cardList?: string[] | null }) => (cardList === null ? [] : cardList),
);

/** `cardList` replaces all cards of the person, so screens use `changeCards` instead. */
export const bindCard = (data: CardOwner & { cardList: string[] }) =>
  requestClient({ url: eduUrl`/v1/contact/cards/${data.id}`, method: 'patch', data, isForAnyChild: true });

/** Loads the person's current cards, and saves the list that `edit` returns for them. */
export const changeCards = async (owner: CardOwner, edit: (cards: string[]) => string[]) =>
  bindCard({ ...owner, cardList: edit(await getCardList(owner)) });

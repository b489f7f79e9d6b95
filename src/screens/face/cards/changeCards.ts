import { bindCard, type CardOwner, getCardList } from '#/services/requests/faces';

/** Changes the cards that the person has at this moment: what is sent replaces them all. */
export const changeCards = async (owner: CardOwner, edit: (cards: string[]) => string[]) =>
  bindCard({ ...owner, cardList: edit(await getCardList(owner)) });

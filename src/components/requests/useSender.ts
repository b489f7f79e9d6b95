import { useRootView } from '#/kit';
import { sendFrom, workFrom } from '#/services/pageRequests';
import { accountKey, type UserState, userStore } from '#/store/userStore';

/** Sends requests as the page that a component lies in: for its user and its child, or not at all. */
export const useSender = () => senderFor(userStore(), useRootView());

export type Sender = ReturnType<typeof senderFor>;

export const senderFor = (user: UserState, root?: symbol) => ({
  /** For questions that are sent ahead of their screen. */
  user,
  /** Tells the answers for one account from those for another. */
  account: accountKey(user),
  send: <Answer>(request: () => Answer) => sendFrom({ user, root }, request),
  /** For work of several requests. Whoever began it hears of its failure on any page. */
  work: <Answer>(work: () => Promise<Answer>) => workFrom({ user }, work),
});

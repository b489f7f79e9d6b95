import { useRootView } from '#/kit';
import { runFromPage, sendFromPage } from '#/services/pageRequests';
import { accountKey, type UserState, userStore } from '#/store/userStore';

/** Sends requests for the user and the child that the component's page was opened for, or not at all. */
export const useSender = () => senderFor(userStore(), useRootView());

export type Sender = ReturnType<typeof senderFor>;

export const senderFor = (user: UserState, root?: symbol) => ({
  /** For requests that are sent before their screen renders, and need the user's ids. */
  user,
  /** A part of the query keys, which keeps the answers of different accounts apart. */
  account: accountKey(user),
  send: <Answer>(request: () => Answer) => sendFromPage({ user, root }, request),
  /** For work of several requests. If it fails, the user sees the message on any page. */
  work: <Answer>(work: () => Promise<Answer>) => runFromPage({ user }, work),
});

import { partialMatchKey, type Query, useQueryClient } from '@tanstack/react-query';
import { retryPictures } from '#/kit';
import { quietly } from '#/services/pageRequests';
import type { CursorPage, Question } from '#/services/question';
import { holdOf, optionsOf } from './questionOptions';
import { useSender } from './useSender';

/** Loads, reloads and changes the cached answers, which all pages share. */
export function useAnswerCache() {
  const cache = useQueryClient();
  const sender = useSender();
  /** Sends the requests in flight again, first loads included: their answers may be older than the last change. */
  const resendPending = (predicate: (query: Query) => boolean) => {
    const pending = { type: 'active', fetchStatus: 'fetching', predicate } as const;
    void cache.cancelQueries(pending, { silent: true, revert: false });
    return cache.refetchQueries(pending);
  };
  return {
    /** Loads an answer outside of rendering, such as after a tap; `useRequest` then has it at once. */
    fetchAnswer: <Args extends unknown[], Answer>(question: Question<Args, Answer>, ...args: Args) =>
      cache.fetchQuery({ ...optionsOf(question, args, sender), staleTime: 0 }),
    /**
     * Reloads all answers that pages show, also on the pages below. Failures show no message; the promise resolves when all
     * requests have ended.
     */
    reloadAll: () =>
      quietly(() => {
        void resendPending(isLive);
        return cache.invalidateQueries({ predicate: isLive }, { cancelRefetch: false });
      }),
    /** Sends only the requests in flight again: everything else reloads when a page shows it next, however new it is. */
    reloadPending: () =>
      quietly(() => {
        void cache.invalidateQueries({ predicate: isLive, refetchType: 'none' });
        return resendPending(isLive);
      }),
    /**
     * For a retry button on one part of a page. Runs `again`, and also reloads everything else on the screen that has failed,
     * pictures included, because the user wants the whole page. Those show no message if they fail again.
     */
    retry<Outcome>(again: () => Outcome) {
      const outcome = again();
      retryPictures();
      void quietly(() => cache.refetchQueries({ type: 'active', predicate: isMissing }, { cancelRefetch: false }));
      return outcome;
    },
    /**
     * Held answers don't reload after a change. The returned function reloads those of pages that haven't loaded since this
     * call: a form has to know when its record has been deleted.
     */
    prepareFormReload() {
      const forms = cache.getQueryCache().findAll({ predicate: (query) => holdOf(query) === 'page' });
      const countLoads = ({ state }: Query) => state.dataUpdateCount + state.errorUpdateCount;
      const loads = new Map(forms.map((query) => [query, countLoads(query)]));
      const isUnchanged = (query: Query) => loads.get(query) === countLoads(query);
      return () => void quietly(() => cache.invalidateQueries({ predicate: isUnchanged }));
    },
    /**
     * Puts a saved change into the cached answers to a question, or only into those to requests with the arguments `of`, until
     * they reload. `edit` gets the record, or each row of a list, and returns all others as they are.
     */
    updateCache<Args extends unknown[], Answer>(
      { id }: Question<Args, Answer>,
      edit: (record: RecordOf<Answer>) => RecordOf<Answer>,
      of?: Partial<Args[0]>,
    ) {
      const keyPart = [sender.account, id, of ? [of] : []];
      const isAffected = ({ queryKey }: Query) => partialMatchKey(queryKey.slice(1), keyPart);
      const editAll = (stored: unknown): unknown =>
        Array.isArray(stored) ? stored.map(editAll) : edit(stored as RecordOf<Answer>);
      for (const [key, answer] of cache.getQueriesData<unknown>({ predicate: isAffected })) {
        if (isPages(answer)) {
          const pages = answer.pages.map((page) => ({ ...page, rows: page.rows.map(editAll) }));
          cache.setQueryData(key, { ...answer, pages });
        } else if (answer !== undefined) cache.setQueryData(key, editAll(answer));
      }
      void quietly(() => resendPending(isAffected));
    },
  };
}

/** Whether a query has failed and isn't loading. A form or a feed that already has its data stays as it is. */
const isMissing = (query: Query) =>
  query.state.status === 'error' &&
  query.state.fetchStatus === 'idle' &&
  (isLive(query) || query.state.data === undefined);

/** Whether an answer reloads by itself: held ones don't. */
const isLive = (query: Query) => holdOf(query) === undefined;

type RecordOf<Answer> = Answer extends readonly (infer Row)[] | CursorPage<infer Row> ? Row : Answer;

/** Whether an answer is a list in pages, as `usePaging` caches it. */
const isPages = (answer: unknown): answer is { pages: CursorPage<unknown>[] } =>
  typeof answer === 'object' && answer !== null && 'pages' in answer && 'pageParams' in answer;

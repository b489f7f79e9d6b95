import { partialMatchKey, type Query, useQueryClient } from '@tanstack/react-query';
import { retryPictures } from '#/kit';
import { quietly } from '#/services/pageRequests';
import type { CursorPage, Question } from '#/services/question';
import { HELD, optionsOf } from './questionOptions';
import { useSender } from './useSender';

/** The answers that all pages show, whichever of them has asked. */
export function useAnswers() {
  const cache = useQueryClient();
  const sender = useSender();
  /** Asks anew what is on its way: that answer, be it the first one, may be older than what has been changed. */
  const overtake = (predicate: (query: Query) => boolean) => {
    const late = { type: 'active', fetchStatus: 'fetching', predicate } as const;
    void cache.cancelQueries(late, { silent: true, revert: false });
    return cache.refetchQueries(late);
  };
  return {
    /** Asks something where no component can wait for it; `useRequest` then has the answer at once. */
    ask: <Args extends unknown[], Answer>(question: Question<Args, Answer>, ...args: Args) =>
      cache.fetchQuery({ ...optionsOf(question, args, sender), staleTime: 0 }),
    /**
     * Asks again for all that is on show, on the pages below too. Nobody hears that it failed; the promise ends when all
     * have answered.
     */
    readAgain: () =>
      quietly(() => {
        void overtake(isShown);
        return cache.invalidateQueries({ predicate: isShown }, { cancelRefetch: false });
      }),
    /** Asks again for what is on its way alone: all else is asked again as the user goes back to it. */
    overtake: () => quietly(() => overtake(isShown)),
    /**
     * For a press that tries one part of a page again: whoever presses it wants the whole page. Runs `again`, and asks for
     * all else on show that has failed, pictures too; nobody hears that it failed once more.
     */
    retry<Outcome>(again: () => Outcome) {
      const outcome = again();
      retryPictures();
      void quietly(() => cache.refetchQueries({ type: 'active', predicate: isMissing }, { cancelRefetch: false }));
      return outcome;
    },
    /**
     * Forms aren't read again after a change. The returned function reads the records of those that haven't been read since
     * this call: a form has to know when its record has been deleted.
     */
    holdForms() {
      const forms = cache.getQueryCache().findAll({ predicate: (query) => !isShown(query) });
      const readings = ({ state }: Query) => state.dataUpdateCount + state.errorUpdateCount;
      const held = new Map(forms.map((query) => [query, readings(query)]));
      const isHeld = (query: Query) => held.get(query) === readings(query);
      return () => void quietly(() => cache.invalidateQueries({ predicate: isHeld }));
    },
    /**
     * Lays what has been saved over every answer to a question, or over those alone that were asked `of` something, until
     * the next one: over the record itself, or over each row of a list. `edit` returns other records as they are.
     */
    mend<Args extends unknown[], Answer>(
      { id }: Question<Args, Answer>,
      edit: (record: RecordOf<Answer>) => RecordOf<Answer>,
      of?: Partial<Args[0]>,
    ) {
      const meant = [sender.account, id, of ? [of] : []];
      const isMeant = ({ queryKey }: Query) => partialMatchKey(queryKey.slice(1), meant);
      for (const [key, answer] of cache.getQueriesData<unknown>({ predicate: isMeant })) {
        const lay = (stored: unknown): unknown =>
          Array.isArray(stored) ? stored.map(lay) : edit(stored as RecordOf<Answer>);
        if (isPages(answer)) {
          const pages = answer.pages.map((page) => ({ ...page, rows: page.rows.map(lay) }));
          cache.setQueryData(key, { ...answer, pages });
        } else if (answer !== undefined) cache.setQueryData(key, lay(answer));
      }
      void quietly(() => overtake(isMeant));
    },
  };
}

/** Whether it has failed and isn't being asked for. What a form or a feed holds already stays as it is. */
const isMissing = (query: Query) =>
  query.state.status === 'error' &&
  query.state.fetchStatus === 'idle' &&
  (isShown(query) || query.state.data === undefined);

const isShown = ({ queryKey }: Query) => queryKey[0] !== HELD;

type RecordOf<Answer> = Answer extends readonly (infer Row)[] | CursorPage<infer Row> ? Row : Answer;

/** What `usePaging` keeps. */
const isPages = (answer: unknown): answer is { pages: CursorPage<unknown>[] } =>
  typeof answer === 'object' && answer !== null && 'pages' in answer && 'pageParams' in answer;

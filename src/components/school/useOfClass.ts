import { type RequestOptions, type RequestState, useRequest } from '#/components/requests/useRequest';
import type { Question } from '#/services/question';
import { useGradeClasses } from './useGradeClasses';

type Options<Answer> = RequestOptions & {
  /** `args` can't name one yet. */
  needsClass: boolean;
  /** The answer of a school without classes. */
  none: NoInfer<Answer>;
};

/**
 * What a page asks of the class that staff look at. The header chooses the school's first one as soon as it is known: until
 * then the page waits for that.
 */
export function useOfClass<Args extends unknown[], Answer>(
  question: Question<Args, Answer>,
  args: NoInfer<Args>,
  { needsClass, none, when = true, ...options }: Options<Answer>,
): RequestState<Answer> {
  const request = useRequest(question, args, { ...options, when: when && !needsClass });
  const classes = useGradeClasses(false, { when: needsClass });
  const hasClass = classes.data?.children?.some(({ children }) => children?.[0]);
  return needsClass ? { ...classes, data: classes.data !== undefined && !hasClass ? none : undefined } : request;
}

import { type RequestOptions, type RequestState, useRequest } from '#/components/requests/useRequest';
import type { Question } from '#/services/question';
import { useGradeClasses } from './useGradeClasses';

type Options<Answer> = RequestOptions & {
  /** No class is known yet for `args`. */
  needsClass: boolean;
  /** The answer for a school without classes. */
  none: NoInfer<Answer>;
};

/**
 * A `useRequest` about the class that staff look at. The header chooses the school's first class as soon as the classes have
 * loaded: until then, this returns the state of that request.
 */
export function useClassRequest<Args extends unknown[], Answer>(
  question: Question<Args, Answer>,
  args: NoInfer<Args>,
  { needsClass, none, when = true, ...options }: Options<Answer>,
): RequestState<Answer> {
  const request = useRequest(question, args, { ...options, when: when && !needsClass });
  const classes = useGradeClasses(false, { when: needsClass });
  const hasClass = classes.data?.children?.some(({ children }) => children?.[0]);
  return needsClass ? { ...classes, data: classes.data !== undefined && !hasClass ? none : undefined } : request;
}

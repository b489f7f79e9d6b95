import { type RequestOptions, type RequestState, useRequest } from '#/components/requests/useRequest';
import type { Question } from '#/services/question';
import { firstClass, useGradeClasses } from './useGradeClasses';

type Options<Answer> = RequestOptions & {
  /** No class is known yet for `args`. */
  needsClass: boolean;
  /** The answer while there is no class: the school has none, or none in its first grade, and the user hasn't chosen one. */
  none: NoInfer<Answer>;
};

/**
 * A `useRequest` about the class that staff look at. The header chooses the first class of the first grade as soon as the classes
 * have loaded: until then, this returns the state of that request. If that grade has no class, the user has to choose one.
 */
export function useClassRequest<Args extends unknown[], Answer>(
  question: Question<Args, Answer>,
  args: NoInfer<Args>,
  { needsClass, none, when = true, ...options }: Options<Answer>,
): RequestState<Answer> {
  const request = useRequest(question, args, { ...options, when: when && !needsClass });
  const classes = useGradeClasses(false, { when: needsClass });
  const hasNone = classes.data !== undefined && !firstClass(classes.data);
  return needsClass ? { ...classes, data: hasNone ? none : undefined } : request;
}

import type { RequestState } from '#/components/requests/useRequest';
import { useGradeClasses } from './useGradeClasses';

/**
 * What a page asks of the class that staff look at. The header chooses the school's first one as soon as it is known: until
 * then the page waits for that, and a school without classes has `none`.
 */
export function useOfClass<Answer>(
  needsClass: boolean,
  request: RequestState<Answer>,
  none: NoInfer<Answer>,
): RequestState<Answer> {
  const classes = useGradeClasses(false, { when: needsClass });
  const hasClass = classes.data?.children?.some(({ children }) => children?.[0]);
  return needsClass ? { ...classes, data: classes.data && !hasClass ? none : undefined } : request;
}

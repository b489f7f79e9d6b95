import { useRequest } from '#/components/requests/useRequest';
import type { Question } from '#/services/question';

type Options<Design> = {
  isShown: (design: Design) => boolean;
  /** What the screen with the list has passed on, used until the list has loaded. */
  initial?: Partial<Design>;
};

/** One of the school's forms, read from the list of all forms: colleagues may disable or delete it meanwhile. */
export function useDesign<Args extends unknown[], Design extends { status: number }>(
  all: Question<Args, Design[]>,
  args: NoInfer<Args>,
  { isShown, initial = {} }: Options<NoInfer<Design>>,
) {
  const designs = useRequest(all, args);
  const listed = designs.data?.find(isShown);
  const design: Partial<Design> = listed ?? initial;
  // A cached list may be older than the form.
  const isDeleted = designs.data !== undefined && !listed && !designs.isLoading && !designs.hasFailed;
  return { design, isDeleted };
}

import { useRequest } from '#/components/requests/useRequest';
import type { Question } from '#/services/question';

type Options<Design> = {
  isShown: (design: Design) => boolean;
  /** What the screen that lists them has said of it. */
  given?: Partial<Design>;
};

/** One form that the school has designed, as the list of all has it: colleagues switch and delete it as well. */
export function useDesign<Args extends unknown[], Design extends { status: number }>(
  all: Question<Args, Design[]>,
  args: NoInfer<Args>,
  { isShown, given = {} }: Options<NoInfer<Design>>,
) {
  const designs = useRequest(all, args);
  const listed = designs.data?.find(isShown);
  const design: Partial<Design> = listed ?? given;
  // A list from before may be older than the form.
  const isDeleted = designs.data !== undefined && !listed && !designs.isLoading && !designs.hasFailed;
  return { design, isDeleted };
}

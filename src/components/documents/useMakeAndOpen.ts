import { usePage } from '#/components/navigation/usePage';
import { useAction } from '#/components/requests/useAction';
import { toastOnError } from './toastOnError';

/**
 * Makes a file or a document while the page is blocked, then opens the phone's window to print or share it: once, however often
 * the user taps. Closing that window isn't a failure. If `make` returns undefined, it has told the user why.
 */
export function useMakeAndOpen<Made>(
  make: () => Promise<Made | undefined>,
  give: (made: Made) => Promise<void>,
  why: string,
) {
  const page = usePage();
  return useAction(async () => {
    const uncover = page.cover('正在处理，请稍候');
    const made = await make().finally(uncover);
    if (made === undefined) return false;
    const isGiven = await toastOnError(
      give(made).then(() => true),
      why,
    );
    return isGiven ?? false;
  });
}

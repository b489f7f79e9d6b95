import { usePage } from '#/components/navigation/usePage';
import { useAction } from '#/components/requests/useAction';
import { toastOnError } from './toastOnError';

/**
 * Makes a file or a document while the page is blocked, then opens the phone's window to print or share it: once, however often
 * the user taps. Closing that window isn't a failure. If `make` returns undefined, it has told the user why.
 */
export function useMakeAndOpen<Result>(
  make: () => Promise<Result | undefined>,
  open: (result: Result) => Promise<void>,
  failure: string,
) {
  const page = usePage();
  return useAction(async () => {
    const uncover = page.cover('正在处理，请稍候');
    const result = await make().finally(uncover);
    if (result === undefined) return false;
    const hasOpened = await toastOnError(
      open(result).then(() => true),
      failure,
    );
    return hasOpened ?? false;
  });
}

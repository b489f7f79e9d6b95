import { usePage } from '#/components/navigation/usePage';
import { useAction } from '#/components/requests/useAction';
import { orSay } from './orSay';

/**
 * Makes something while the page waits, and gives it away by a window of the phone: one tap, one window. Who closes that
 * without a choice hears nothing. Where `make` brings nothing, the user has been told why.
 */
export function useGiving<Made>(
  make: () => Promise<Made | undefined>,
  give: (made: Made) => Promise<void>,
  why: string,
) {
  const page = usePage();
  return useAction(async () => {
    const uncover = page.cover('正在处理，请稍候');
    const made = await make().finally(uncover);
    if (made === undefined) return false;
    const isGiven = await orSay(
      give(made).then(() => true),
      why,
    );
    return isGiven ?? false;
  });
}

import { type ActionOptions, useAction } from '#/components/requests/useAction';

type ClosingOptions = Pick<ActionOptions<void>, 'closes' | 'closeAfter' | 'next'>;

/** For a page that isn't needed any more once something is paid: shows `success`, and closes the page. */
export const useCloseWhenPaid = (success: string, options?: ClosingOptions) =>
  useAction(async () => {}, { success, closes: true, ...options });

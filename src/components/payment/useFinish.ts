import { type Course, useAction } from '#/components/requests/useAction';

type Farewell = Pick<Course<void>, 'closes' | 'closeAfter' | 'next'>;

/** For a page that isn't needed any more once something is paid: shows `success`, and closes the page. */
export const useFinish = (success: string, farewell?: Farewell) =>
  useAction(async () => {}, { success, closes: true, ...farewell });

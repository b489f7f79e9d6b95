import { type Course, useAction } from '#/components/requests/useAction';

type Farewell = Pick<Course<void>, 'closes' | 'closeAfter' | 'next'>;

/** For a page that has served its purpose once something is paid: says so, and leaves. */
export const useFinish = (success: string, farewell?: Farewell) =>
  useAction(async () => {}, { success, closes: true, ...farewell });

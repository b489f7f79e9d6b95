import { question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

/** Whether the school has a check-up station. `studentId` is empty for staff. */
export const isBindCheckupDevices = question(
  (params: { studentId: Id }) => ({
    url: eduUrl`/app/v1/checkBody/binds`,
    method: 'get',
    params,
    isForAnyChild: true,
  }),
  ({ is_bind }: { is_bind?: unknown }) => is_bind === 1,
);

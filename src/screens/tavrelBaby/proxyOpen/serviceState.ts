import type { StudentServiceStatus } from '#/screens/tavrelBaby/requests/proxyOpen';
import { dayOf } from '#/utils/dates';

/** A parent with the state of the service. */
export type ServedParent = StudentServiceStatus['parentList'][number];
type Service = Pick<ServedParent, 'activationStatus' | 'expirationTime'>;

const DAY = 24 * 60 * 60;

/** Whether the service is active: it ends a day later than `expirationTime` says. `now` is in ms. */
export const isOpen = ({ activationStatus, expirationTime }: Service, now: number) =>
  activationStatus !== 1 && expirationTime >= now / 1000 - DAY;

export function stateText({ activationStatus, expirationTime }: Service, isRunning: boolean) {
  if (activationStatus === 1) return '未开通';
  const end = dayOf(expirationTime) ?? '';
  return isRunning ? `生效中（${end}）` : `已过期${end}`;
}

/** The time to which a new duration is added, in Unix seconds: yesterday for an inactive service, so that it starts today. */
export const baseOf = (service: Service, now: number) =>
  isOpen(service, now) ? service.expirationTime : Math.floor(now / 1000) - DAY;

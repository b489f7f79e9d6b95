import dayjs from 'dayjs';
import type { ProxyOrder } from '#/screens/tavrelBaby/requests/proxyOpen';
import type { ProxyOpenSelection } from './lines';

/** How long the service is opened, and at what price for each person, in fen. */
export type Duration = Pick<ProxyOrder, 'packageId' | 'packageType' | 'packageDuration'> & {
  name: string;
  price: number;
};

/** Whether a person's service would end later than the day of `schoolEnd`, the end of the school's own, in Unix seconds. */
export function exceeds({ expirationTime }: ProxyOpenSelection, duration: Duration, schoolEnd: number) {
  const unit = duration.packageType === 1 ? 'month' : 'day';
  const end = dayjs.unix(expirationTime ?? 0).add(duration.packageDuration, unit);
  return end.startOf('day').unix() > schoolEnd;
}

import type { PersonKey } from '../../core/account.ts';
import { moment } from '../../core/calendar.ts';
import { number, oneOf, optional, read } from '../../core/fields.ts';
import { adminRoute, route } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { settings } from '../common/settings.ts';

/** The school's live video service. Times are Unix seconds. */
export const videoService = perWorld((world) => ({
  /** 1: parents may buy it online. */
  isParent: 1 as 0 | 1,
  /** When the school's own service ends; 0: not open. */
  openEndDate: world.scene === 'empty' ? 0 : world.now().add(1, 'year').unix(),
  /** The end of the service for each person: a parent, or a child if the school opens it for children. */
  ends: new Map<PersonKey, number>(),
}));

/** For whom the school opens the service: 1 all, 2 chosen parents, 3 children, 4 free access. */
export const chargeTypeOf = (world: World) => Number(settings(world).get(26));

export const serviceRoutes = [
  route('get', '/v1/contact/institution/open/pay', ({ world }) => ({ isParent: videoService(world).isParent })),
  /** Changes how the video service is sold, as the school has agreed with the brand. Missing fields stay unchanged. */
  adminRoute('put', '/v1/contact/institution/open/pay', ({ world, body }) => {
    const service = videoService(world);
    const { chargeType, ...offer } = read(body, {
      chargeType: optional(oneOf('开通方式', [1, 2, 3, 4]), chargeTypeOf(world)),
      isParent: optional(oneOf('家长购买', [0, 1]), service.isParent),
      openEndDate: optional(number('到期时间'), service.openEndDate),
    });
    Object.assign(service, offer);
    settings(world)
      .set(26, String(chargeType))
      .set(60, chargeType === 4 ? '1' : '0');
  }),
];

type Opening = {
  payTime: number;
  length: number;
  unit: 'day' | 'month';
  /** When the time begins if the person has no open service: by default the time of payment. */
  since?: number;
};

/** Opens the service for a person, or extends it. Returns its period as text. */
export function openVideo(world: World, person: PersonKey, { payTime, length, unit, since = payTime }: Opening) {
  const { ends } = videoService(world);
  const from = Math.max(ends.get(person) ?? 0, since);
  const end = moment(from).add(length, unit).endOf('day');
  ends.set(person, end.unix());
  return `${moment(Math.max(from, payTime)).format('YYYY-MM-DD')} 至 ${end.format('YYYY-MM-DD')}`;
}

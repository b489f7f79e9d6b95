import { moment } from '../../core/calendar.ts';
import { number, oneOf, optional, read } from '../../core/fields.ts';
import { adminRoute, route } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { settings } from '../common/settings.ts';

/** How the school offers its live video. Times are Unix seconds. */
export const videoService = perWorld((world) => ({
  /** 1: parents may buy it online. */
  isParent: 1 as 0 | 1,
  /** When the school's own service ends; 0: not open. */
  openEndDate: world.scene === 'empty' ? 0 : world.now().add(1, 'year').unix(),
  /** Until when it is open for a person: a parent, or a child where the school opens it for children. */
  ends: new Map<number, number>(),
}));

/** How the school opens it: 1 for all, 2 for the parents that are chosen, 3 for children, 4 free access. */
export const chargeTypeOf = (world: World) => Number(settings(world).get(26));

export const serviceRoutes = [
  route('get', '/v1/contact/institution/open/pay', ({ world }) => ({ isParent: videoService(world).isParent })),
  /** The school agrees with the brand on how the video is sold; what isn't named stays as it is. */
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
  /** What the time is added to where nothing is open any more: the time of payment, if it isn't said. */
  since?: number;
};

/** Opens it for a person, after what is open. Returns from when until when, as a text. */
export function openVideo(world: World, person: number, { payTime, length, unit, since = payTime }: Opening) {
  const { ends } = videoService(world);
  const from = Math.max(ends.get(person) ?? 0, since);
  const end = moment(from).add(length, unit).endOf('day');
  ends.set(person, end.unix());
  return `${moment(Math.max(from, payTime)).format('YYYY-MM-DD')} 至 ${end.format('YYYY-MM-DD')}`;
}

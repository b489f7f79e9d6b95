import { id, list, number, oneOf, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Call, parentRoute } from '../../core/router.ts';
import { chosenChild, familyOf } from '../../school/family.ts';
import { findParent, school } from '../../school/school.ts';
import { extend, ownMembership } from '../member/membership.ts';
import { createParentOrder } from './parentOrders.ts';
import { chargeTypeOf, openVideo, videoService } from './service.ts';
import { videoEnds } from './videoEnds.ts';

const withoutMembership = { isJoint: 0, vipPackage: undefined };
const withMembership = (packageId: number, discountPrice: number, renewalPrice: number, duration: number) => ({
  isJoint: 1,
  vipPackage: { packageId, discountPrice, renewalPrice, duration },
});

/** Prices in fen, `duration` in months. */
const packages = [
  { id: 1, packageId: 21, name: '宝贝在线月卡', price: 2900, duration: 1, ...withoutMembership },
  { id: 2, packageId: 22, name: '宝贝在线年卡', price: 26800, duration: 12, ...withoutMembership },
  { id: 3, packageId: 23, name: '宝贝在线季卡', price: 7900, duration: 3, ...withoutMembership },
  {
    id: 4,
    packageId: 24,
    name: '宝贝在线年卡+栖果会员年卡',
    price: 46700,
    duration: 12,
    ...withMembership(1, 9800, 19900, 12),
  },
  {
    id: 5,
    packageId: 25,
    name: '宝贝在线季卡+栖果会员季卡',
    price: 14800,
    duration: 3,
    ...withMembership(4, 3000, 6900, 3),
  },
];

/** Parents buy the live video, alone or with the membership. */
export const parentPurchaseRoutes = [
  parentRoute('get', '/v1/base/order/babyline/joint/packages', ({ world }) => ({
    serviceType: chargeTypeOf(world),
    list: packages,
  })),

  parentRoute('get', '/v1/contact/students/parent/babyline', ({ world, user }) => ({
    list: familyOf(world, user).map(({ parentId }) => {
      const { id, name, mobile } = findParent(world, parentId);
      return { id, name, mobile, expireTime: videoEnds(world)(id, chosenChild(world, user)?.id) };
    }),
  })),

  parentRoute('post', '/v1/base/order/babyline/create', (call) => order(call, 0)),
  parentRoute('post', '/v1/base/babyline/joint/create', (call) => order(call, 1)),
];

function order({ world, user, body }: Call, isJoint: number) {
  const { packageId, payMethod, openUser, chargeType, amount } = read(body, {
    packageId: id('套餐'),
    payMethod: oneOf('支付方式', [1, 2]),
    openUser: list('开通人员', id('开通人员')),
    chargeType: number('开通方式'),
    amount: optional(number('金额')),
    remark: optional(text('备注')),
  });
  const service = videoService(world);
  const chosenPackage = packages.find((one) => one.packageId === packageId && one.isJoint === isJoint);
  if (!service.isParent || !service.openEndDate) return refuse(403, '园所未开放家长在线购买');
  if (!chosenPackage) return refuse(400, '该套餐已下架');
  if (chargeType !== chargeTypeOf(world)) return refuse(400, '园所的开通方式已变化，请重新进入本页');
  const family = familyOf(world, user).map(({ parentId }) => parentId);
  const allowed = chargeType === 2 ? family : [chosenChild(world, user)?.id];
  if (openUser.length === 0 || !openUser.every((one) => allowed.includes(one))) return refuse(400, '开通人员不正确');
  const price = chosenPackage.price - (chosenPackage.vipPackage?.discountPrice ?? 0);
  if (isJoint && amount !== price) return refuse(400, '套餐价格已变化，请重新选择');

  const { parents, students } = school(world);
  const [kind, people] = chargeType === 2 ? (['parent', parents] as const) : (['child', students] as const);
  const opened = openUser.map((userId) => ({
    userId,
    userName: people.get(userId)?.name ?? '',
    time: '支付后生效',
  }));
  return createParentOrder(world, user, {
    kind: isJoint ? 'joint' : 'video',
    amount: price,
    payMethod,
    chargeType,
    openUser: opened,
    onPaid(payTime) {
      const opening = { payTime, length: chosenPackage.duration, unit: 'month' } as const;
      for (const one of opened) one.time = openVideo(world, `${kind} ${one.userId}`, opening);
      if (isJoint) extend(world, ownMembership(world, user), chosenPackage.duration, 'month', 2);
    },
  });
}

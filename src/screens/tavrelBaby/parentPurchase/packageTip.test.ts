import { expect, test } from 'vitest';
import type { ParentVideoPackage } from '#/services/requests/videoService';
import { packageTip } from './packageTip';

const alone = { name: '宝贝在线月卡', isJoint: 0, duration: 1 };
const joint = {
  name: '宝贝在线年卡+栖果会员年卡',
  isJoint: 1,
  duration: 12,
  vipPackage: { packageId: 1, renewalPrice: 19900, duration: 12 },
};
const tips = { 12: '包年最划算' };

test.each([
  ['the video alone', alone, true, '单独购买宝贝在线看视频服务宝贝在线月卡,到期后不会自动续费'],
  [
    'a joint package, for a user without a joint membership',
    joint,
    false,
    '购买联合会员套餐,可享宝贝在线年卡+栖果会员年卡权益。到期后,在线看视频不会自动续费,栖果会员每年按照199.00元自动续费,可随时取消',
  ],
  ['a joint package, for a joint member', joint, true, '包年最划算'],
  ['a joint package for which the platform has no tip', { ...joint, duration: 3 }, true, undefined],
])('the tip shown before buying a package: %s', (_, one, isMember, tip) => {
  expect(packageTip(one as ParentVideoPackage, isMember, tips)).toBe(tip);
});

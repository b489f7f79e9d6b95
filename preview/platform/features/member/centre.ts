import { userKeyOf } from '../../core/account.ts';
import { moment } from '../../core/calendar.ts';
import { optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { parentRoute, route } from '../../core/router.ts';
import { chosenChild } from '../../school/family.ts';
import { ownFaceOf } from '../face/faces.ts';
import { photosOf } from '../faceAlbum/album.ts';
import { earnedBy, sum } from '../point/earnings.ts';
import { videoEndOf } from '../tavrelBaby/videoEnds.ts';
import { benefits } from './benefits.ts';
import { endDate, isMember, ownMembership } from './membership.ts';
import { couponsOf } from './purchase.ts';

export const centreRoutes = [
  parentRoute('get', '/v1/base/order/parent', ({ world, user }) => {
    const membership = ownMembership(world, user);
    return { isOpen: isMember(world, membership), openEndDate: membership.endTime };
  }),

  parentRoute('get', '/app/v1/vip/info', ({ world, user }) => {
    const membership = ownMembership(world, user);
    const videoEnd = videoEndOf({ world, user });
    const child = chosenChild(world, user);
    return {
      vipLevel: membership.level,
      serviceEndDate: endDate(membership),
      babyOnlineSvcEndDate: videoEnd ? moment(videoEnd).format('YYYY-MM-DD') : '',
      isAutoRenewal: membership.isAutoRenewal,
      startUpImg: membership.startUpImg,
      defaultStartUpImg: '',
      couponCnt: couponsOf(world, user).length,
      score: sum(earnedBy(world, [userKeyOf(user)])),
      benefitsCnt: benefits(world).length,
      matchImageCnt: child ? photosOf(world, child).length : 0,
      isFrsUploaded: child !== undefined && ownFaceOf(world, `child ${child.id}`) !== undefined,
    };
  }),

  route('get', '/app/v1/vip/benefits', ({ world }) => benefits(world)),

  parentRoute('put', '/app/v1/vip/vip_benefit/start_up_img', ({ world, user, body }) => {
    ownMembership(world, user).startUpImg = read(body, { url: optional(text('启动图'), '') }).url;
  }),

  parentRoute('get', '/app/v1/vip/vip_benefit/photo-export-records', ({ world, user }) => ({
    list: ownMembership(world, user).exports.map((time) => {
      // An export takes half a minute.
      const isPacked = world.now().unix() - time > 30;
      return {
        recordId: time,
        status: isPacked ? 3 : 2,
        createTime: moment(time).format('YYYY-MM-DD HH:mm:ss'),
        fileUrl: isPacked ? `${world.mediaUrl}/production/photos/camera.jpg` : '',
      };
    }),
  })),

  parentRoute('post', '/app/v1/vip/vip_benefit/photo-export-records', ({ world, user }) => {
    const { exports } = ownMembership(world, user);
    const weekAgo = world.now().subtract(7, 'day').unix();
    if (exports.some((time) => time > weekAgo)) refuse(400, '一周只能导出一次，请稍后再来');
    exports.unshift(world.now().unix());
    return { status: 'success' };
  }),

  parentRoute('post', '/app/v1/vip/auto-renewal/unsign', ({ world, user }) => {
    const membership = ownMembership(world, user);
    if (!membership.isAutoRenewal) refuse(400, '您没有开通自动续费');
    membership.isAutoRenewal = 0;
  }),
];

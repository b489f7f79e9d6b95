import type { SharePayload } from '#/services/host';
import { type Id, webUrl } from '#/services/serviceAddresses';
import type { UserState } from '#/store/userStore';
import { readableQuery } from '#/utils/address';
import { brandName } from '#/utils/build';
import { relationsFilter } from '#/utils/codeTables';

type Inviter = Pick<UserState, 'studentId' | 'instId' | 'userId' | 'userName'>;

/** The URL of the page on which a relative joins the child's family group. */
export const groupLink = ({ studentId: sid, instId, userId, userName }: Inviter) =>
  `${webUrl`/friends`}?${readableQuery({ sid, instId, userId, userName })}`;

/** A card to share, which opens that page. */
export const groupInvitation = (inviter: Inviter): SharePayload => ({
  type: 0,
  title: '这里记录着宝宝的成长印记！快来看看吧！',
  description: '关注后即可观看到宝宝在幼儿园的动态啦',
  thumbImage: '',
  url: groupLink(inviter),
});

/** For a relative who is in the group but has never signed in. */
export const appInvitation = (studentName: string, relation: Id): SharePayload => ({
  type: 2,
  title: `${studentName}${relationsFilter(relation)},邀请您登录${brandName}APP,点击下载APP:${webUrl`/download`}`,
});

import { userIdOf } from '../../core/account.ts';
import { oneOf, read } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, isReviewer, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { waitingApplications } from '../contactList/reviews.ts';
import { waitingComments, waitingMoments } from '../moments/reviews.ts';
import { notices } from '../notice/notices.ts';
import { todoOf } from '../workflow/applications.ts';
import type { ReviewItem } from './records.ts';

type Kind = {
  typeId: string;
  typeName: string;
  isFor: (call: Asker) => boolean;
  waiting: (world: World, staffId: number) => unknown[];
};

/** Kinds that have their own lists elsewhere in the app. */
const listedElsewhere: Kind[] = [
  { typeId: '1', typeName: '审批', isFor: () => true, waiting: todoOf },
  {
    ...{ typeId: '2', typeName: '通知', isFor: isReviewer },
    waiting: (world) => notices(world).list.filter(({ status }) => status === 2),
  },
];

const listed: (Kind & { waiting: (world: World) => ReviewItem[] })[] = [
  { typeId: '5', typeName: '入园申请', isFor: isReviewer, waiting: waitingApplications },
  { typeId: '6', typeName: '班级动态', isFor: isReviewer, waiting: waitingMoments },
  { typeId: '7', typeName: '动态评论', isFor: isReviewer, waiting: waitingComments },
];

/** The inbox: everything that waits for a member of staff to review it. */
export const approvalRoutes = [
  staffRoute('get', '/v1/affairs/audit/type', (call) => ({
    data: [...listedElsewhere, ...listed]
      .filter(({ isFor }) => isFor(call))
      .map(({ typeId, typeName, waiting }) => ({
        ...{ typeId, typeName, count: waiting(call.world, userIdOf(call.user)).length },
      })),
  })),
  staffRoute('get', '/v1/affairs/audit/list', (call) => {
    const { typeId } = read(call.query, { typeId: oneOf('审核类型', [5, 6, 7]) });
    const kind = listed.find((one) => one.typeId === String(typeId));
    if (!kind?.isFor(call)) return refuse(403, '没有审核的权限');
    return { data: pageOf(kind.waiting(call.world), call.query, 10).list };
  }),
];

/*
 * Publishes, changes, deletes and reviews notices in the world's shared list. Publishing and
 * changing read the same form, and firstStatus decides whether the result has to wait for a
 * reviewer. Changing and deleting go through ownNotice, which admits only the publisher.
 */
import { userIdOf } from '../../core/account.ts';
import { id, list, number, oneOf, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Asker, checkPermission, isReviewer, reviewerRoute, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { findClass, findStaff, findStudent } from '../../school/school.ts';
import { settings } from '../common/settings.ts';
import { findNotice, isPublisher, notices, saveReaction } from './notices.ts';
import type { Notice } from './records.ts';

export const writingRoutes = [
  staffRoute('post', '/v1/interaction/notices', (call) => {
    const { world, user, body } = call;
    checkPermission(call, 'notice_publish', '发布通知');
    // The whole form is read before nextId is called, so a refused request uses up no id.
    const form = { ...readForm(body), ...readScope(world, body) };
    const { list, nextId } = notices(world);
    const notice: Notice = {
      ...form,
      backgroundId: form.backgroundId ?? 0,
      publishUserType: form.publishUserType ?? 1,
      noticeId: nextId(),
      createUserId: userIdOf(user),
      publisher: user.userInfo.teacherName,
      createTime: world.now().unix(),
      updateTime: 0,
      status: firstStatus(call),
      reactions: new Map(),
    };
    saveReaction(call, notice);
    list.push(notice);
  }),

  // A change keeps the addressees and whether they sign: both are fixed when the notice is published.
  staffRoute('put', '/v1/interaction/notices/:id', (call) => {
    const notice = ownNotice(call, call.params.id);
    // Taking isSign out of the form keeps the stored value. The background and sender shown have
    // no default, so leaving them out keeps the old ones, while a missing musicId resets to 0.
    const { isSign, backgroundId, publishUserType, ...form } = readForm(call.body);
    // A rejected notice starts over with firstStatus, which may send it back to review. Published
    // and waiting ones keep their status.
    Object.assign(notice, form, {
      backgroundId: backgroundId ?? notice.backgroundId,
      publishUserType: publishUserType ?? notice.publishUserType,
      updateTime: call.world.now().unix(),
      status: notice.status === 3 ? firstStatus(call) : notice.status,
    });
    saveReaction(call, notice);
  }),

  staffRoute('delete', '/v1/interaction/notices/:id', (call) => {
    const { list } = notices(call.world);
    // The ownership check runs before splice, so a refusal leaves the list untouched.
    list.splice(list.indexOf(ownNotice(call, call.params.id)), 1);
  }),

  reviewerRoute('patch', '/v1/interaction/notices/approve', (call) => {
    const { noticeIds, auditStatus } = read(call.body, {
      noticeIds: list('通知', id('通知')),
      auditStatus: oneOf('审核结果', [1, 2]),
      remark: optional(text('不通过原因', 200), ''),
    });
    const found = noticeIds.map((one) => findNotice(call, one));
    // All notices are checked before the first one changes: a single one already reviewed stops
    // the whole batch.
    if (found.some(({ status }) => status !== 2)) refuse(400, '部分通知已经审核过，请刷新后重试');
    // The request's 2 means rejected, which a notice stores as 3, since its own 2 means awaiting
    // review.
    for (const notice of found) notice.status = auditStatus === 1 ? 1 : 3;
  }),
];

const ownNotice = (call: Asker, id: string): Notice => {
  const notice = findNotice(call, id);
  return isPublisher(call, notice) ? notice : refuse(403, '只能修改自己发布的通知');
};

/** The first status of a notice: 2 if it needs a review. Notices by reviewers never do. */
const firstStatus = (call: Asker) => (settings(call.world).get(6) === '1' && !isReviewer(call) ? 2 : 1);

function readForm(body: unknown) {
  const form = read(body, {
    type: oneOf('通知类型', [1, 2]),
    title: text('标题', 40),
    cover: text('封面'),
    content: text('内容', 500_000),
    isTop: oneOf('置顶展示', [0, 1]),
    topEndtime: optional(number('置顶结束时间'), 0),
    isSign: oneOf('是否需要签字', [0, 1]),
    templateId: optional(id('模板'), 0),
    musicId: optional(id('背景音乐'), 0),
    backgroundId: optional(id('背景')),
    publishUserType: optional(oneOf('发布人展示', [1, 2])),
  });
  // A notice of type 2 is a link, so its content has to be a web address.
  if (form.type === 2 && !/^https?:\/\//.test(form.content)) refuse(400, '请填写有效的网页链接');
  return form;
}

function readScope(world: World, body: unknown): Pick<Notice, 'scopeType' | 'scope'> {
  const { scopeType, scope } = read(body, {
    scopeType: oneOf('发布范围', [1, 2, 3, 4]),
    scope: optional(list('发布范围', id('发布范围')), []),
  });
  // Any ids sent along with the whole school are dropped.
  if (scopeType === 4) return { scopeType, scope: [] };
  if (scope.length === 0) refuse(400, '请选择发布范围');
  // The scope type picks the lookup, so the same number can mean a class, a student or a member of
  // staff.
  const find = { 1: findClass, 2: findStudent, 3: findStaff }[scopeType];
  return { scopeType, scope: scope.map((one) => find(world, one).id) };
}

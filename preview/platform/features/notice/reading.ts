/*
 * Answers the requests for reading notices: the lists, the detail page, and the reports that a
 * user has read or signed one. The lists differ only in the condition they give to `page`, which
 * filters, sorts and cuts the result. The routes for a single notice start with `findNotice`,
 * which refuses an unknown or closed notice before anything is recorded. List and detail both take
 * their counts from `stateOf`.
 */
import { id, list, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { type Call, reviewerRoute, route, staffRoute } from '../../core/router.ts';
import { addresseesOf } from './addressees.ts';
import { backgroundsOf } from './library.ts';
import { songOf } from './music.ts';
import { findNotice, isPinned, isPublisher, maySee, notices, saveReaction, stateOf } from './notices.ts';
import type { Notice } from './records.ts';

export const readingRoutes = [
  route('get', '/v1/interaction/notices', (call) => {
    const { keyword } = read(call.query, { keyword: optional(text('关键词'), '') });
    // Tags are removed first, so that searching for "p" doesn't match every paragraph. The default
    // empty keyword matches every notice.
    const isFound = ({ title, content }: Notice) => `${title}\n${content.replace(/<[^>]*>/g, '')}`.includes(keyword);
    // The status has to be checked here too, since `maySee` lets publishers and reviewers through
    // before approval.
    return page(call, (notice) => notice.status === 1 && isFound(notice) && maySee(call, notice));
  }),
  staffRoute('get', '/v1/interaction/notices/mine', (call) => page(call, (notice) => isPublisher(call, notice))),
  reviewerRoute('get', '/v1/interaction/notices/pending', (call) => page(call, ({ status }) => status === 2)),

  route('get', '/v1/interaction/notices/:id', (call) => {
    const notice = findNotice(call, call.params.id);
    const { sender, own, ...state } = stateOf(call, notice);
    const { content, scopeType, scope, createUserId, topEndtime, templateId, musicId, backgroundId } = notice;
    // Ids count from 1. For 0 or an unknown id there is no entry, and the three fields fall back
    // to empty strings.
    const { bgColor = '', headerPic = '', bottomPic = '' } = backgroundsOf(call.world)[backgroundId - 1] ?? {};
    return {
      data: {
        ...state,
        ...{ content, scopeType, scope, createUserId, topEndtime, templateId, musicId, backgroundId },
        publishUserType: notice.publishUserType,
        unreadNum: state.totalNum - state.readNum,
        unsignNum: state.totalNum - state.signNum,
        createUser: sender,
        background: { bgColor, head: headerPic, bottom: bottomPic },
        musicUrl: songOf(call.world, musicId)?.musicUrl ?? '',
        signUrl: own.signUrl,
        signTime: own.signTime,
        signUser: call.user.userInfo.parentName || call.user.userInfo.teacherName,
      },
    };
  }),

  route('patch', '/v1/interaction/notices/:id/read', (call) => {
    saveReaction(call, findNotice(call, call.params.id));
  }),

  route('patch', '/v1/interaction/notices/:id/sign', (call) => {
    const notice = findNotice(call, call.params.id);
    const { signUrl } = read(call.body, { signUrl: text('签名') });
    if (notice.status !== 1 || !notice.isSign) refuse(400, '该通知不需要签字');
    // Publishers and reviewers get past `findNotice` without being addressed, so seeing a notice
    // isn't enough to sign it.
    if (!stateOf(call, notice).isScope) refuse(403, '只有通知对象可以签字');
    // Signing counts as reading: the reading time is set together with the signature.
    saveReaction(call, notice, signUrl);
  }),
];

/** Ten notices for which `isWanted` returns true, for the classes in the query: pinned ones first, then the newest. */
function page(call: Call, isWanted: (notice: Notice) => boolean) {
  const { classIds } = read(call.query, { classIds: optional(list('班级', id('班级'))) });
  // Staff have class 0, so a notice addressed to staff alone drops out when a real class is asked
  // for.
  const isForClasses = (notice: Notice) =>
    !classIds || addresseesOf(call.world, notice).some(({ classId }) => classIds.includes(classId));
  // `filter` makes a new array, so sorting leaves the world's own list in its order.
  const found = notices(call.world)
    .list.filter((notice) => isWanted(notice) && isForClasses(notice))
    .sort((a, b) => Number(isPinned(call, b)) - Number(isPinned(call, a)) || b.createTime - a.createTime);
  // Cuts the page first, so the reactions are counted for at most these rows and not for
  // everything found.
  const rows = pageOf(found, call.query, 10).list.map((notice) => {
    const { sender, own, totalNum, ...state } = stateOf(call, notice);
    return { ...state, publishNum: totalNum, createName: sender, readTime: own.readTime, signUrl: own.signUrl };
  });
  return { data: rows };
}

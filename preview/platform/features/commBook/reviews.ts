import { userIdOf } from '../../core/account.ts';
import { type Field, id, list, oneOf, optional, read, text } from '../../core/fields.ts';
import { refuse } from '../../core/reply.ts';
import { type Call, parentRoute, route, staffRoute } from '../../core/router.ts';
import { chosenChild, ownStudent } from '../../school/family.ts';
import { findStudent } from '../../school/school.ts';
import { reviewTexts } from './catalogue.ts';
import { childrenOf, chosenItems, contactBook, findPeriod, reviewsOf } from './commBook.ts';
import type { ChildReviews, Kind, Period, Review } from './records.ts';

export const reviewRoutes = [
  staffRoute('get', '/app/v1/commBook/periods-detail', (call) => {
    const { periodId, behaveType } = read(call.query, { ...periodField, ...kindField });
    const reviews = reviewsOf(call.world, findPeriod(call, periodId));
    const groups = Map.groupBy(reviews, behaveType === 1 ? writingState : answerState);
    return [...groups].map(([type, children]) => ({
      type,
      list: children.map(({ student: { id: student_id, name: student_name, avatar } }) => ({
        ...{ student_id, student_name, avatar, period_id: periodId },
      })),
    }));
  }),

  /** The items that the user rates: staff those of the kindergarten, parents those of home. */
  route('get', '/app/v1/commBook/records-item', (call) => {
    const period = findPeriod(call, read(call.query, periodField).periodId);
    return chosenItems(call.world, period, kindOf(call)).map(({ code, name }) => ({ code, name }));
  }),

  route('get', '/app/v1/commBook/records-detail', (call) => {
    const { periodId, studentId, behaveType } = read(call.query, {
      ...periodField,
      ...kindField,
      studentId: id('孩子'),
    });
    const period = findPeriod(call, periodId);
    const student = ownStudent(call, studentId);
    if (!childrenOf(call.world, period).includes(student)) return [];
    const { [behaveType]: review, isSent } = period.reviews.get(student.id) ?? unwritten();
    // Only staff see what a teacher has saved, until it is sent.
    const isShown = review && (behaveType === 3 || isSent || call.user.app === 'teacher');
    if (!isShown) return { content: '', imgs: [], behave_list: [], is_review: 0, status: 0 };
    const { items } = contactBook(call.world);
    return {
      ...{ content: review.content, imgs: review.imgs, is_review: 1, status: behaveType === 1 && !isSent ? 1 : 2 },
      behave_list: review.ratings.map((rating) => ({
        ...rating,
        name: items.find(({ code }) => code === rating.code)?.name ?? '',
      })),
    };
  }),

  route('post', '/app/v1/commBook/records', (call) => {
    const { period, children, kind } = readTarget(call);
    const written = children.filter(({ id }) => isWritten(call, period.reviews.get(id), kind));
    if (written.length > 0) {
      const first = written.slice(0, 3).map(({ name }) => name);
      const names = first.join('、') + (written.length > 3 ? `等${written.length}人` : '');
      if (kind === 3) refuse(409, '家人已填写本期的在家表现，请返回查看');
      refuse(409, `${names}已有点评，${children.length > 1 ? '请移除后再提交' : '请返回查看'}`);
    }
    for (const { id } of children) write(call, period, id, kind);
  }),

  route('put', '/app/v1/commBook/records', (call) => {
    const { period, children, kind } = readTarget(call);
    const missing = children.find(({ id }) => !period.reviews.get(id)?.[kind]);
    if (missing) refuse(404, `${missing.name}还没有点评`);
    for (const { id } of children) write(call, period, id, kind);
  }),

  staffRoute('post', '/app/v1/commBook/records-send', (call) => {
    const { periodId, studentIds } = read(call.body, { ...periodField, ...childrenField });
    const { reviews } = findPeriod(call, periodId);
    const missing = studentIds.find((studentId) => !reviews.get(studentId)?.[1]);
    if (missing) refuse(400, `${findStudent(call.world, missing).name}还没有点评`);
    for (const studentId of studentIds) Object.assign(reviews.get(studentId) ?? {}, { isSent: true });
  }),

  parentRoute('post', '/app/v1/commBook/records-read', (call) => {
    const { reviews } = findPeriod(call, read(call.body, periodField).periodId);
    const review = reviews.get(chosenChild(call.world, call.user)?.id ?? 0);
    if (review?.isSent) review.isRead = true;
  }),

  /** Checks the request, but reminds nobody. */
  staffRoute('post', '/app/v1/commBook/records-remind', (call) => {
    const { periodId } = read(call.body, { ...periodField, ...childrenField, type: oneOf('提醒类型', [1, 2]) });
    findPeriod(call, periodId);
  }),

  staffRoute('get', '/app/v1/commBook/records-temp', ({ query }) => {
    const { word } = read(query, { word: optional(text('关键词'), '') });
    return reviewTexts.filter(({ content }) => content.includes(word));
  }),
];

const periodField = { periodId: id('联系册') };
const kindField = { behaveType: oneOf('点评类型', [1, 3]) };
const contentField = { content: text('评语', 1500) };
const childrenField = { studentIds: list('学生', id('学生')) };

const kindOf = ({ user }: Pick<Call, 'user'>): Kind => (user.app === 'teacher' ? 1 : 3);

const unwritten = (): ChildReviews => ({ isSent: false, isRead: false });

const writingState = ({ 1: review, isSent }: ChildReviews) => (review ? (isSent ? 2 : 1) : 0);
const answerState = ({ 3: answer, isRead }: ChildReviews) => (answer ? 12 : isRead ? 11 : 0);

/** The children whom a review is about: those that staff have picked, or the parent's chosen child. */
function readTarget(call: Call) {
  const { world, user, body } = call;
  const period = findPeriod(call, read(body, periodField).periodId);
  const kind = kindOf(call);
  const ids = kind === 1 ? read(body, childrenField).studentIds : [chosenChild(world, user)?.id ?? 0];
  if (ids.length === 0) refuse(400, '请选择学生');
  const children = ids.map((studentId) => findStudent(world, studentId));
  const allowed = new Set(childrenOf(world, period));
  const stranger = children.find((one) => !allowed.has(one));
  if (stranger) refuse(400, `${stranger.name}不在该班级`);
  return { period, children, kind };
}

/** Whether a review must not be overwritten. Its author may send it again, because the first answer may have been lost. */
function isWritten({ user, body }: Call, reviews: ChildReviews = unwritten(), kind: Kind) {
  const review = reviews[kind];
  const isRepeated = review?.authorId === userIdOf(user) && review.content === read(body, contentField).content;
  return review !== undefined && (!isRepeated || (kind === 1 && reviews.isSent));
}

function write(call: Call, period: Period, studentId: number, kind: Kind) {
  const { content, imgs, behave } = read(call.body, {
    ...{ ...contentField, imgs: optional(text('图片', 10_000), '') },
    behave: scores,
  });
  const reviews = period.reviews.get(studentId) ?? unwritten();
  period.reviews.set(studentId, reviews);
  // A review keeps its items, whatever the school has chosen since.
  const previousRatings = reviews[kind]?.ratings ?? chosenItems(call.world, period, kind);
  const codes = new Set([...previousRatings.map(({ code }) => code), ...behave.keys()]);
  reviews[kind] = {
    ...{ authorId: userIdOf(call.user), content, imgs: imgs ? imgs.split(',') : [] },
    ratings: [...codes].map((code) => ({ code, score: behave.get(code) })),
  } satisfies Review;
}

/** The scores by the item's code, each from 1 to 5. */
const scores: Field<Map<number, number>> = (value) =>
  new Map(
    Object.entries(value ?? {}).map(([code, score]) => [id('点评项')(code), oneOf('评分', [1, 2, 3, 4, 5])(score)]),
  );

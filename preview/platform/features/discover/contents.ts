/*
 * Serves the feed: its columns, lists of contents, details, and each user's likes and saved items.
 * Contents live in one list per world, which the admin routes change in place, so the app sees a
 * publication or withdrawal at its next request. Marks are kept apart as content numbers per user
 * and are joined with the contents when read. Lists send the short form from `cardOf`; the detail
 * route adds the article, its files and the user's own marks.
 */
import { type PersonKey, userKeyOf } from '../../core/account.ts';
import { id, list, number, oneOf, optional, read, record, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { adminRoute, type Call, route } from '../../core/router.ts';
import { perWorld, type World } from '../../core/world.ts';
import { columns, findColumn, isWithin } from './columns.ts';
import type { Content } from './records.ts';
import { makeContents } from './seeds.ts';

/** Newest first. */
export const contents = perWorld(makeContents);

/** The contents that each user has liked and saved, the latest last. The nurse has saved some already. */
const marks = perWorld(() => ({
  like: new Map<PersonKey, number[]>(),
  fav: new Map<PersonKey, number[]>([['staff 512', [1, 4, 7]]]),
}));
/**
 * The names are also the keys of `marks`, so a mark picks its map directly.
 */
type Mark = 'like' | 'fav';

export const contentRoutes = [
  route('get', '/app/v1/content/navs', ({ world, query }) => {
    const { pid } = read(query, { pid: optional(id('栏目')) });
    // A known column without children answers with an empty list; just an unknown number is
    // refused.
    if (pid) return { list: findColumn(world, pid)?.children ?? refuse(404, '该分类不存在') };
    return { list: columns(world), recommendTabDisplay: 1 };
  }),
  route(
    'get',
    '/app/v1/content/navs/:id',
    ({ world, params }) => findColumn(world, Number(params.id)) ?? refuse(404, '该分类不存在'),
  ),

  route('get', '/app/v1/content/contents', ({ world, query }) => {
    // For `navId` and `grade`, 0 stands for no filter.
    const { navId, grade, keyword } = read(query, {
      navId: optional(id('栏目'), 0),
      grade: optional(number('年级', 0), 0),
      keyword: optional(text('关键词', 100), ''),
    });
    const searchText = keyword.toLowerCase();
    // A column takes precedence over `isRecommend`, which counts only without one and only as the
    // text 'true'. With `navId` 201, a content in 2010102 passes, because its column lies below
    // 201. An empty keyword matches every title.
    const found = contents(world).list.filter(
      (content) =>
        (navId ? isWithin(content.navId, navId) : query.isRecommend !== 'true' || content.isRecommended) &&
        (!grade || content.grades.includes(grade)) &&
        content.title.toLowerCase().includes(searchText),
    );
    return { list: pageOf(found, query).list.map(cardOf) };
  }),

  route('get', '/app/v1/content/contents/fav', (call) => {
    // Marks are stored with the latest last, so the reversed copy puts the newest saved item first
    // and leaves the stored order alone.
    const savedIds = markedIds(call, 'fav').toReversed();
    // Numbers of withdrawn contents stay among the marks; the empty array drops them before
    // paging, so they leave no gaps on a page.
    const found = savedIds.flatMap((contentId) => findContent(call.world, contentId) ?? []);
    return { list: pageOf(found, call.query).list.map(cardOf) };
  }),

  // Withdrawn content is answered with an empty record.
  route('get', '/app/v1/content/contents/:id', (call) => {
    const found = findContent(call.world, Number(call.params.id));
    if (!found) return {};
    const { content, resources, familyTaskTemplateId = '', contentId } = found;
    const isMarked = (mark: Mark) => markedIds(call, mark).includes(contentId);
    return {
      ...cardOf(found),
      content,
      resources,
      familyTaskTemplateId,
      isLike: isMarked('like'),
      isFav: isMarked('fav'),
    };
  }),

  route('post', '/app/v1/content/contents/:id/fav', (call) =>
    setMark(call, 'fav', read(call.body, { favStatus: oneOf('状态', [0, 1]) }).favStatus),
  ),
  route('post', '/app/v1/content/contents/:id/like', (call) =>
    setMark(call, 'like', read(call.body, { likeStatus: oneOf('状态', [0, 1]) }).likeStatus),
  ),

  // The topics that a new user chooses. They change nothing here: recommendations don't depend on them.
  route('post', '/app/v1/content/tags/user', ({ body }) => {
    read(body, { tagTypes: list('主题', id('主题')) });
  }),

  // The editors of the feed publish and withdraw contents without the app.
  adminRoute('post', '/app/v1/content/contents', ({ world, body }) => {
    // A title is enough to publish; the other fields fall back to defaults, with the column 10101.
    const form = read(body, {
      title: text('标题', 200),
      content: optional(text('正文', 100_000), ''),
      navId: optional(id('栏目'), 10101),
      cover: optional(text('封面'), ''),
      familyTaskTemplateId: optional(id('模板')),
      resources: optional(
        list(
          '资源',
          record({
            label: optional(text('分组'), ''),
            url: text('地址'),
            originName: text('名称'),
            mime: optional(text('类型'), ''),
          }),
        ),
        [],
      ),
    });
    const { list: all, nextId } = contents(world);
    const contentId = nextId();
    // Added at the front, because the list is newest first. All four grades and the recommendation
    // are set so that the new content shows up under any grade and on the recommended page. File
    // numbers derive from the content's: content 10001 has files 100010, 100011 and so on.
    all.unshift({
      ...form,
      resources: form.resources.map((resource, index) => ({ ...resource, id: contentId * 10 + index })),
      ...{ contentId, contentType: 1, subtitle: '', coverRatio: 3, tags: [], pv: 0 },
      ...{ grades: [1, 2, 3, 4], isRecommended: true },
    });
    return { contentId };
  }),
  adminRoute('delete', '/app/v1/content/contents/:id', ({ world, params }) => {
    const { list: all } = contents(world);
    const index = all.findIndex(({ contentId }) => contentId === Number(params.id));
    if (index < 0) refuse(404, '该内容不存在');
    all.splice(index, 1);
  }),
];

const findContent = (world: World, contentId: number) =>
  contents(world).list.find((content) => content.contentId === contentId);

/**
 * Takes out what a list doesn't need; the remaining fields go into the card as they are. A `tagId`
 * is merely the tag's position within this content.
 */
const cardOf = ({
  content,
  resources,
  familyTaskTemplateId,
  tags,
  navId,
  grades,
  isRecommended,
  ...card
}: Content) => ({
  ...card,
  tags: tags.map((tagName, tagId) => ({ tagId, tagName })),
});

/**
 * A user without marks gets a fresh empty list, which isn't stored.
 */
const markedIds = ({ world, user }: Pick<Call, 'world' | 'user'>, mark: Mark) =>
  marks(world)[mark].get(userKeyOf(user)) ?? [];

/**
 * Sets a mark to the requested state rather than toggling it, so repeating a request doesn't add a
 * duplicate.
 */
function setMark(call: Call<'/:id'>, mark: Mark, status: number) {
  const contentId = Number(call.params.id);
  if (!findContent(call.world, contentId)) refuse(404, '该内容不存在或已被删除');
  // The number is removed first and then appended if wanted. From [1, 4, 7], saving 4 gives [1, 7,
  // 4] and unsaving it gives [1, 7].
  const others = markedIds(call, mark).filter((other) => other !== contentId);
  marks(call.world)[mark].set(userKeyOf(call.user), status ? [...others, contentId] : others);
}

import { id, number, optional, read, text } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { route, staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { babyTasks } from './babyTasks.ts';
import { categories, templateOf, templates } from './templates.ts';

/** The templates for tasks. Every school has them, even a new one. */
export const taskLibraryRoutes = [
  staffRoute('get', '/v1/interaction/familyTask/template/cate', () => ({
    data: categories.map((title, index) => ({ id: index + 1, title })),
  })),

  staffRoute('get', '/v1/interaction/familyTask/template/list', ({ world, query }) => {
    const { keyword, templateCate, scope } = read(query, {
      keyword: optional(text('关键词', 50)),
      templateCate: optional(id('分类'), 0),
      scope: optional(number('年级', 0), 0),
    });
    if (keyword) return { data: rows(world).filter(({ title }) => title.includes(keyword)) };
    const found = rows(world).filter(
      ({ templateId, templateCateName }) =>
        (!templateCate || templateCateName === categories[templateCate - 1]) &&
        (!scope || templates[templateId - 1]?.scopes.includes(scope)),
    );
    return { data: pageOf(found, query, 9).list };
  }),

  staffRoute('get', '/v1/interaction/familyTask/template/top', ({ world, query }) => ({
    data: pageOf(
      rows(world).sort((a, b) => b.useNum - a.useNum),
      query,
      10,
    ).list,
  })),

  // Not only for staff: families read it below the articles of the feed.
  route('get', '/v1/interaction/familyTask/template/info', ({ world, query }) => {
    const { templateId } = read(query, { templateId: id('模板') });
    return { data: templateOf(world, templateId) ?? refuse(404, '该模板已下架') };
  }),
];

const rows = (world: World) =>
  templates.map(({ title, category, things, uses }, index) => ({
    templateId: index + 1,
    title,
    cover: `${world.mediaUrl}/production/photos/${things[0]}.jpg`,
    templateCateName: category,
    useNum: uses + babyTasks(world).tasks.filter(({ templateId }) => templateId === index + 1).length,
  }));

/*
 * Serves the material a notice is composed from: templates, songs and backgrounds, all for staff
 * only. Ids aren't stored anywhere; they are positions from 1 in fixed lists, so handlers subtract
 * 1 to look a row up. The `world` supplies the base address of pictures and the time for a
 * template's text.
 */
import { id, optional, read } from '../../core/fields.ts';
import { pageOf } from '../../core/paging.ts';
import { refuse } from '../../core/reply.ts';
import { richText } from '../../core/richText.ts';
import { staffRoute } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { backdrops } from '../../media/backdrops.ts';
import { musicCategories, musicOf } from './music.ts';
import { templates } from './templates.ts';

/** Templates, backgrounds and music for notices. Every school has them, even a new one. */
export const libraryRoutes = [
  staffRoute('get', '/v1/interaction/notices/templates/cate', () => ({
    data: categories.map((cateName, index) => ({ cateId: index + 1, cateName })),
  })),
  staffRoute('get', '/v1/interaction/notices/templates', ({ world, query }) => {
    const { cate_id } = read(query, { cate_id: id('分类') });
    // The id comes from the position in the whole list, not within the category. If the second
    // category starts at the fourth template, its first row has id 4, which the detail route can
    // look up.
    const rows = templates.flatMap(({ category, name, cover }, index) =>
      category === categories[cate_id - 1]
        ? { templateId: index + 1, templateName: name, cover: photo(world, cover) }
        : [],
    );
    return { data: pageOf(rows, query, 10).list };
  }),
  staffRoute('get', '/v1/interaction/notices/templates/:id', ({ world, params }) => {
    const templateId = Number(params.id);
    // An id that is no number becomes NaN, finds no row and is refused like an unknown one. A
    // template without a title uses its name.
    const { name, title = name, cover, text } = templates[templateId - 1] ?? refuse(404, '该模板已下架');
    return {
      data: { templateId, title, cover: photo(world, cover), content: richText(text, world.mediaUrl, world.now()) },
    };
  }),

  staffRoute('get', '/v1/interaction/notices/music/cate', () => ({ data: musicCategories })),
  staffRoute('get', '/v1/interaction/notices/music', ({ world, query }) => ({
    data: musicOf(world, read(query, { cateId: optional(id('分类'), 0) }).cateId),
  })),

  staffRoute('get', '/v1/interaction/notices/background-images', ({ world }) => ({ data: backgroundsOf(world) })),
];

/**
 * A `Set` keeps the order of first appearance, so a category's id depends on where its first
 * template stands.
 */
const categories = [...new Set(templates.map(({ category }) => category))];

/**
 * Without a name the result is an empty string, not an address that ends in "undefined.jpg".
 */
const photo = (world: World, name?: string) => (name ? `${world.mediaUrl}/production/photos/${name}.jpg` : '');

/** A background's id is its position, from 1. */
export const backgroundsOf = (world: World) =>
  Object.entries(backdrops).map(([name, { title, page }], index) => {
    const picture = (part: string) => `${world.mediaUrl}/production/backdrops/${name}-${part}.png`;
    return {
      id: index + 1,
      title,
      thumbnail: picture('tile'),
      bgColor: page,
      headerPic: picture('head'),
      bottomPic: picture('foot'),
    };
  });

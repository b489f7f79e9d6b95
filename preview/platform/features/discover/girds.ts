/*
 * Answers the banners and quick links for a place in the app. The route joins position and type
 * into a key, and the table holds a function for each known pair, which builds its items with the
 * world's addresses. Items lead either to a plain link or, through `category`, to a column of the
 * feed.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import { number, read } from '../../core/fields.ts';
import { route } from '../../core/router.ts';
import type { World } from '../../core/world.ts';
import { findColumn } from './columns.ts';

/** Banners and quick links, by their position in the app. */
export const girdRoutes = [
  route('get', '/app/v1/content/girds', ({ world, query }) => {
    const { position, girdType } = read(query, { position: number('位置'), girdType: number('类型') });
    // Position 5 with type 1 looks up '5 1'. An unknown pair gives an empty list rather than an
    // error.
    return { list: world.scene === 'empty' ? [] : (girds[`${position} ${girdType}`]?.(world) ?? []) };
  }),
];

/**
 * The base of each item. `category` spreads it and then replaces `linkType` 1 with 4, so the order
 * there matters.
 */
const gird = (world: World, title: string, photo: string, link: string) => ({
  title,
  img: `${world.mediaUrl}/production/photos/${photo}.jpg`,
  link,
  linkType: 1,
});

/** A link into the feed, to the `index`th column below `navId`. */
const category = (world: World, title: string, photo: string, navId: number, index = 0) => ({
  ...gird(world, title, photo, categoryLink(findColumn(world, navId)?.title ?? '', navId, index)),
  linkType: 4,
});

/**
 * `title` is the column's own, not the banner's: 节日手工周 points to column 401 and passes 动手做. It is
 * encoded because it stands in a query.
 */
const categoryLink = (title: string, navId: number, index: number) =>
  `rn://DiscoverStack?initialRoute=CategoryDetailScreen&navId=${navId}&navIndex=${index}&navTitle=${encodeURIComponent(title)}`;

/**
 * The numbers given to `category` must exist in the column tree, or the link gets an empty title.
 */
const girds: Record<string, (world: World) => object[]> = {
  // The recommended column.
  '1 2': (world) => [
    category(world, '节日手工周', 'artist-palette', 401, 1),
    gird(world, '一起读书吧', 'open-book', `${world.siteUrl}/activity/reading`),
  ],
  '1 1': (world) => [
    category(world, '习惯养成', 'toothbrush', 101),
    category(world, '按主题读', 'books', 201, 1),
    category(world, '一起唱', 'microphone', 301),
    gird(world, '小小运动会', 'soccer-ball', `${world.siteUrl}/activity/sports`),
    category(world, '走进自然', 'deciduous-tree', 501, 2),
  ],
  // Any other column.
  '4 2': (world) => [gird(world, '专家在线问答', 'speech-balloon', `${world.siteUrl}/activity/experts`)],
  // The member centre.
  '5 2': (world) => [
    gird(world, '会员专享好礼', 'wrapped-gift', `${world.siteUrl}/activity/gifts`),
    gird(world, '成长档案新模板', 'open-book', stackLink('GrowthArchivesStack')),
  ],
  '5 1': (world) => [
    gird(world, '亲子阅读月', 'books', `${world.siteUrl}/activity/reading`),
    gird(world, '晒娃赢好礼', 'camera-with-flash', `${world.siteUrl}/activity/photos`),
    gird(world, '小小运动会', 'soccer-ball', `${world.siteUrl}/activity/sports`),
  ],
};

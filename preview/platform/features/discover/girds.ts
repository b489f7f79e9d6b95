import { stackLink } from '../../../../src/utils/links.ts';
import { number, read } from '../../core/fields.ts';
import { route } from '../../core/router.ts';
import type { World } from '../../core/world.ts';

/** Banners and quick links, by the place where they stand. */
export const girdRoutes = [
  route('get', '/app/v1/content/girds', ({ world, query }) => {
    const { position, girdType } = read(query, { position: number('位置'), girdType: number('类型') });
    return { list: world.scene === 'empty' ? [] : (places[`${position} ${girdType}`]?.(world) ?? []) };
  }),
];

const gird = (world: World, title: string, photo: string, link: string) => ({
  title,
  img: `${world.mediaUrl}/production/photos/${photo}.jpg`,
  link,
  linkType: 1,
});

const places: Record<string, (world: World) => object[]> = {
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

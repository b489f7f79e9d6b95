import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';

export const recipe: Feature = {
  home: [{ title: '校园食谱', icon: 'green-salad', link: stackLink('RecipeStack') }],
};

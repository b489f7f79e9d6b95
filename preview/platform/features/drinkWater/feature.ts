import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';

export const drinkWater: Feature = {
  home: [{ title: '饮水', icon: 'droplet', link: stackLink('DrinkWaterStack') }],
};

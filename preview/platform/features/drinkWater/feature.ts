import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { drinkWaterRoutes } from './drinkWater.ts';

export const drinkWater: Feature = {
  home: [
    { title: '饮水', icon: 'droplet', link: stackLink('DrinkWaterStack'), for: 'teacher' },
    { title: '饮水', icon: 'droplet', link: stackLink('DrinkWaterStack', 'DrinkingDetail'), for: 'parent' },
  ],
  walk: {
    DrinkWaterStack: {
      DrinkingBind: { from: 'DrinkingStudents', steps: ['绑定水杯'] },
      DrinkingDetail: { as: 'parent' },
    },
  },
  api: [drinkWaterRoutes],
};

/*
 * Gives teachers and parents a home tile each, leading to different screens of one stack, and
 * registers the walk and the routes.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { medicineRoutes } from './medicine.ts';

/**
 * The detail screen opens dose 51102, the second seeded dose of child 511, so its number depends
 * on the order of the plans in `seeds.ts`.
 */
export const medicine: Feature = {
  home: [
    { title: '喂药委托', icon: 'pill', link: stackLink('MedicineStack'), for: 'teacher' },
    { title: '喂药委托', icon: 'pill', link: stackLink('MedicineStack', 'ParentIndexScreen'), for: 'parent' },
  ],
  walk: {
    MedicineStack: {
      BatchHandleScreen: { from: 'TeacherIndexScreen', steps: ['待服药(16)', '批量处理'] },
      BatchFinishScreen: { from: 'BatchHandleScreen', steps: ['全选', '批量提交服药单'] },
      CreateScreen: { as: 'parent' },
      DetailScreen: { params: { registrationId: 51102 } },
      ParentIndexScreen: { as: 'parent' },
    },
  },
  api: [medicineRoutes],
};

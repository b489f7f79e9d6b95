import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { medicineRoutes } from './medicine.ts';

export const medicine: Feature = {
  home: [
    { title: '喂药委托', icon: 'pill', link: stackLink('MedicineStack'), for: 'teacher' },
    { title: '喂药委托', icon: 'pill', link: stackLink('MedicineStack', 'ParentIndexScreen'), for: 'parent' },
  ],
  walk: {
    MedicineStack: {
      BatchFinishScreen: { from: 'BatchHandleScreen' },
      CreateScreen: { as: 'parent' },
      DetailScreen: { params: { registrationId: 51102 } },
      ParentIndexScreen: { as: 'parent' },
    },
  },
  api: [medicineRoutes],
};

import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';

export const medicine: Feature = {
  home: [{ title: '喂药委托', icon: 'pill', link: stackLink('MedicineStack') }],
};

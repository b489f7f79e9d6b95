import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';

export const contract: Feature = {
  home: [{ title: '合同', icon: 'scroll', link: stackLink('ContractStack'), for: 'teacher' }],
};

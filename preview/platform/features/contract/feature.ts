/*
 * Plugs contract management into the preview: a teacher's home entry, API routes and signing
 * pages. The walk shows contract 12, seeded as signed, and signs contract 11, seeded as waiting.
 */
import { stackLink } from '../../../../src/utils/links.ts';
import type { Feature } from '../../feature.ts';
import { contractRoutes } from './contractRoutes.ts';
import { eSignRoutes } from './eSign.ts';
import { eSignPages } from './site/eSignPages.ts';

export const contract: Feature = {
  home: [{ title: '合同管理', icon: 'scroll', link: stackLink('ContractStack'), for: 'teacher' }],
  walk: {
    ContractStack: { ContractDetailScreen: { params: { id: 12 } }, SigningContractScreen: { params: { id: 11 } } },
  },
  api: [contractRoutes, eSignRoutes],
  openPages: eSignPages,
};

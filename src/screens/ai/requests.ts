import { listOf, question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type AiCategory = { category: number; categoryName: string };

export type AiRobot = {
  robotId: Id;
  name: string;
  description: string;
  icon: string;
  /** 1 hot, 2 free for a limited time, 3 new; 0 or missing: no badge. */
  tag?: number;
  /** The assistant's categories: one code, a list of codes, or a text of one-digit codes. */
  category?: number | string | number[];
  /** The link that the host opens. */
  link: string;
};

export const getAICategories = question(
  () => ({ url: eduUrl`/v1/base/robots/categories`, method: 'get' }),
  listOf<AiCategory>,
);

export const getAIList = question(
  (params: { perPage: number; page: number }) => ({ url: eduUrl`/v1/base/robots`, method: 'get', params }),
  listOf<AiRobot>,
);

import { listOf, question } from '#/services/question';
import { eduUrl, type Id } from '#/services/serviceAddresses';

export type AiCategory = { category: number; categoryName: string };

export type AiRobot = {
  robotId: Id;
  name: string;
  description: string;
  icon: string;
  /** 1 hot, 2 free for a time, 3 new; 0 or missing: none of it. */
  tag?: number;
  /** The categories that it belongs to: one, several, or a text that holds them. */
  category?: number | string | number[];
  /** For the host to open. */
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

import type { Feature } from '../../feature.ts';
import { momentRoutes } from './moments.ts';
import { momentReviewRoutes } from './reviews.ts';

export const moments: Feature = {
  api: [momentRoutes, momentReviewRoutes],
};

import type { ReviewItem } from '#/services/requests/reviews';
import { readRecord } from '#/utils/readRecord';

/** The summary of what waits for a review, as far as it can be read. */
export const abstractOf = <Fields extends object>({ abstract }: Pick<ReviewItem, 'abstract'>) =>
  (readRecord(abstract) ?? {}) as Partial<Fields>;

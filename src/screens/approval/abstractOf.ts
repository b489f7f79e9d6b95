import { readRecord } from '#/utils/readRecord';
import type { ReviewItem } from './requests';

/** The summary of what waits for a review, as far as it can be read. */
export const abstractOf = <Fields extends object>({ abstract }: Pick<ReviewItem, 'abstract'>) =>
  (readRecord(abstract) ?? {}) as Partial<Fields>;

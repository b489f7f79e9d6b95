import { readRecord } from '#/utils/readRecord';
import type { ReviewItem } from './requests';

/** Parses the `abstract` of an item that waits for review; returns {} if it isn't valid JSON. */
export const abstractOf = <Fields extends object>({ abstract }: Pick<ReviewItem, 'abstract'>) =>
  (readRecord(abstract) ?? {}) as Partial<Fields>;

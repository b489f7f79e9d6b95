import type { ReviewItem } from '#/services/requests/reviews';

/** The summary of what waits for a review, as far as it can be read. */
export function abstractOf<Fields extends object>({ abstract }: Pick<ReviewItem, 'abstract'>): Partial<Fields> {
  try {
    return JSON.parse(abstract) ?? {};
  } catch {
    return {};
  }
}

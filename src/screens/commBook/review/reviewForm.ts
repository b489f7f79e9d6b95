import type { CommBookRecord, ReviewScore, WrittenReview } from '#/screens/commBook/requests/reviews';
import type { Id } from '#/services/serviceAddresses';

export type ReviewForm = {
  /** What a stored review rates; a new one rates the items of its period. */
  items: ReviewScore[];
  /** What has been rated since, by the items' codes. */
  scores: Record<string, number>;
  content: string;
  photos: string[];
  /** The template that the words began with. */
  templateId: Id;
};

export const blankReview: ReviewForm = { items: [], scores: {}, content: '', photos: [], templateId: '' };

/** Nothing where none has been written: saved again, it would wipe what is stored. */
export const formOf = ([review]: CommBookRecord[]): Partial<ReviewForm> | undefined =>
  review && Number(review.is_review) === 1
    ? { items: review.behave_list, content: review.content, photos: review.imgs }
    : undefined;

/** The items with the scores that the user sees. */
export const rated = (items: readonly ReviewScore[], scores: ReviewForm['scores']): ReviewScore[] =>
  items.map((item) => ({ ...item, score: scores[item.code] ?? item.score }));

export const bodyOf = (
  { scores, content, photos, templateId }: ReviewForm,
  items: readonly ReviewScore[] = [],
): Omit<WrittenReview, 'periodId' | 'studentIds'> => ({
  behave: Object.fromEntries(rated(items, scores).flatMap(({ code, score }) => (score ? [[code, score]] : []))),
  imgs: photos.join(','),
  temp_id: templateId,
  content,
});

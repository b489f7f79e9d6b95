import type { CommBookRecord, ReviewScore, WrittenReview } from '#/screens/commBook/requests/reviews';
import type { Id } from '#/services/serviceAddresses';

export type ReviewForm = {
  /** The items of a stored review; empty for a new review, which uses the items of its period. */
  items: ReviewScore[];
  /** The scores that the user has changed, by item code. */
  scores: Record<string, number>;
  content: string;
  photos: string[];
  /** The template from which the text was started. */
  templateId: Id;
};

export const blankReview: ReviewForm = { items: [], scores: {}, content: '', photos: [], templateId: '' };

/** Returns undefined if there is no written review: an empty form, saved again, would erase what is stored. */
export const formOf = ([review]: CommBookRecord[]): Partial<ReviewForm> | undefined =>
  review && Number(review.is_review) === 1
    ? { items: review.behave_list, content: review.content, photos: review.imgs }
    : undefined;

/** The items with the scores that the user sees. */
export const withScores = (items: readonly ReviewScore[], scores: ReviewForm['scores']): ReviewScore[] =>
  items.map((item) => ({ ...item, score: scores[item.code] ?? item.score }));

export const bodyOf = (
  { scores, content, photos, templateId }: ReviewForm,
  items: readonly ReviewScore[] = [],
): Omit<WrittenReview, 'periodId' | 'studentIds'> => ({
  behave: Object.fromEntries(withScores(items, scores).flatMap(({ code, score }) => (score ? [[code, score]] : []))),
  imgs: photos.join(','),
  temp_id: templateId,
  content,
});

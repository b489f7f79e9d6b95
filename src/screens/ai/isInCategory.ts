import type { AiRobot } from './requests';

/** A text names its categories by their digits, without anything between them. */
export function isInCategory({ category }: Pick<AiRobot, 'category'>, wanted: number) {
  if (typeof category === 'string') return category.includes(String(wanted));
  return Array.isArray(category) ? category.includes(wanted) : category === wanted;
}

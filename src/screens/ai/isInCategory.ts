import type { AiRobot } from './requests';

/** If `category` is a text, it is a list of one-digit codes without separators, such as "134". */
export function isInCategory({ category }: Pick<AiRobot, 'category'>, code: number) {
  if (typeof category === 'string') return category.includes(String(code));
  return Array.isArray(category) ? category.includes(code) : category === code;
}

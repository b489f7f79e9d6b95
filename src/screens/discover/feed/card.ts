import type { ViewStyle } from 'react-native';
import type { ContentItem } from '#/screens/discover/requests';
import { unitWidth } from '#/theme';

export const CARD_WIDTH = 350 * unitWidth;

/** The white box of every card in the feed, ads included. */
export const feedCard: ViewStyle = {
  marginHorizontal: 8 * unitWidth,
  marginBottom: 16 * unitWidth,
  borderRadius: 8,
  overflow: 'hidden',
  backgroundColor: '#fff',
};

/** Square, upright or wide, as the content's `coverRatio` says. */
export function coverHeight({ coverRatio }: Pick<ContentItem, 'coverRatio'>) {
  const shape = Number(coverRatio);
  if (shape === 1 || shape === 4) return CARD_WIDTH;
  return shape === 2 ? (CARD_WIDTH * 4) / 3 : (CARD_WIDTH * 9) / 16;
}

/** The height of a two-line title and the texts below it. */
const TEXTS_HEIGHT = 190 * unitWidth;

/** An estimate, good enough to choose a card's column. */
export const cardHeight = (item: ContentItem) =>
  (item.cover || item.contentType === 2 ? coverHeight(item) : 0) + TEXTS_HEIGHT;

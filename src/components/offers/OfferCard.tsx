import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { subtractPrices } from '#/utils/money';
import { gold, red } from './colors';

type Props = {
  isChosen: boolean;
  /** Shown on the upper edge of the card. */
  badge?: string;
  /** Points from this card to the text below the cards, which is about this card. Leave `px(8)` between them. */
  hasPointer?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** One of the packages on offer. */
export const OfferCard = ({ isChosen, badge, hasPointer, onPress, style, children }: Props) => (
  <Pressable
    role="radio"
    aria-checked={isChosen}
    onPress={onPress}
    style={[styles.card, isChosen && styles.chosen, style]}
  >
    {badge && (
      <View style={styles.badge}>
        <Text variant="p3" style={styles.badgeText}>
          {badge}
        </Text>
      </View>
    )}
    {children}
    {hasPointer && <View style={styles.pointer} />}
  </Pressable>
);

type PriceProps = {
  /** In fen, like `fullPrice`, the price without the discount. */
  price: number;
  fullPrice: number;
  isChosen: boolean;
};

export function OfferPrice({ price, fullPrice, isChosen }: PriceProps) {
  const color = isChosen ? gold.text : themeColors.gray400;
  return (
    <>
      <Text variant="p1" numberOfLines={1} adjustsFontSizeToFit style={{ color, lineHeight: px(32) }}>
        ¥<Text style={[styles.price, { color }]}>{subtractPrices(price, 0)}</Text>
      </Text>
      <Text variant="p2" color="gray300" style={styles.before}>
        {price < fullPrice && `¥${subtractPrices(fullPrice, 0)}`}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    paddingTop: px(18),
    borderWidth: 1.5,
    borderColor: themeColors.gray100,
    borderRadius: px(10),
    backgroundColor: '#fff',
  },
  chosen: { borderColor: gold.edge, backgroundColor: gold.ground },
  badge: {
    position: 'absolute',
    top: -px(9),
    left: -1.5,
    paddingHorizontal: px(6),
    paddingVertical: px(2),
    borderRadius: px(8),
    borderBottomLeftRadius: 0,
    backgroundColor: red,
  },
  badgeText: { color: '#fff' },
  pointer: {
    position: 'absolute',
    bottom: -px(8),
    borderWidth: px(8),
    borderBottomWidth: 0,
    borderColor: 'transparent',
    borderTopColor: gold.edge,
  },
  price: { fontSize: px(24), lineHeight: px(32), fontWeight: 'bold' },
  before: { textDecorationLine: 'line-through' },
});

import { StyleSheet, View } from 'react-native';
import { Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';
import { subtractPrices } from '#/utils/money';
import { gold } from './colors';
import { labelsOf, type OfferedPackage, priceOf } from './packages';

type Props = {
  offered: OfferedPackage;
  isChosen: boolean;
  /** They stand below the cards, and the card points there. */
  hasGifts: boolean;
  onPress: () => void;
};

export function PackageCard({ offered, isChosen, hasGifts, onPress }: Props) {
  const labels = labelsOf(offered);
  return (
    <Pressable role="radio" aria-checked={isChosen} onPress={onPress} style={[styles.card, isChosen && styles.chosen]}>
      {labels?.badge && (
        <View style={styles.badge}>
          <Text variant="p3" style={styles.badgeText}>
            {labels.badge}
          </Text>
        </View>
      )}
      <Text variant="h3" numberOfLines={2} style={styles.name}>
        {offered.name}
      </Text>
      <Text variant="p1" style={{ color: isChosen ? gold.text : themeColors.gray400 }}>
        ¥
        <Text style={[styles.price, { color: isChosen ? gold.text : themeColors.gray400 }]}>
          {subtractPrices(priceOf(offered), 0)}
        </Text>
      </Text>
      <Text variant="p2" color="gray300" style={styles.before}>
        {offered.discountAmount > 0 && `¥${subtractPrices(offered.price, 0)}`}
      </Text>
      <View style={[styles.ribbon, labels && styles.filled]}>
        {labels && (
          <Text variant="p3" numberOfLines={1} style={styles.ribbonText}>
            {labels.ribbon}
          </Text>
        )}
      </View>
      {hasGifts && <View style={styles.pointer} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    width: px(108),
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
    backgroundColor: '#C8372D',
  },
  badgeText: { color: '#fff' },
  name: { paddingHorizontal: px(4), textAlign: 'center' },
  price: { fontSize: 24, lineHeight: 32, fontWeight: 'bold' },
  before: { textDecorationLine: 'line-through' },
  ribbon: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    height: px(22),
    marginTop: 'auto',
    borderBottomLeftRadius: px(8),
    borderBottomRightRadius: px(8),
  },
  filled: { backgroundColor: '#F6E3BC' },
  pointer: {
    position: 'absolute',
    bottom: -px(8),
    borderWidth: px(6),
    borderBottomWidth: 0,
    borderColor: 'transparent',
    borderTopColor: gold.edge,
  },
  ribbonText: { color: '#6B4410' },
});

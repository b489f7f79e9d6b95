import { ScrollView, StyleSheet, View } from 'react-native';
import { Pressable, Text } from '#/kit';
import { gold } from '#/screens/member/purchase/colors';
import type { ParentVideoPackage } from '#/services/requests/videoService';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { subtractPrices } from '#/utils/money';
import { priceOf } from './videoSale';

type Props = { packages: ParentVideoPackage[]; current?: ParentVideoPackage; onChoose: (id: Id) => void };

export const PackageRow = ({ packages, current, onChoose }: Props) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    role="radiogroup"
    contentContainerStyle={styles.packages}
  >
    {packages.map((one) => {
      const isChosen = one === current;
      const price = priceOf(one);
      return (
        <Pressable
          key={one.id}
          role="radio"
          aria-checked={isChosen}
          onPress={() => onChoose(one.id)}
          style={[styles.card, isChosen && styles.chosen]}
        >
          {one.duration === 12 && (
            <View style={styles.badge}>
              <Text variant="p3" style={styles.badgeText}>
                超值优惠
              </Text>
            </View>
          )}
          <Name name={one.name} />
          <Text variant="p1" style={isChosen && styles.gold}>
            ¥<Text style={[styles.price, isChosen && styles.gold]}>{subtractPrices(price, 0)}</Text>
          </Text>
          <Text variant="p2" color="gray300" style={styles.before}>
            {price < one.price && `¥${subtractPrices(one.price, 0)}`}
          </Text>
        </Pressable>
      );
    })}
  </ScrollView>
);

/** The two parts of a joint package stand below each other. */
function Name({ name }: { name: string }) {
  const [first, ...rest] = name.split('+');
  if (rest.length === 0) return <Text variant="h2">{name}</Text>;
  return (
    <View style={styles.parts}>
      <Text variant="h3">{first}</Text>
      <Text variant="p2">+</Text>
      <Text variant="h3">{rest.join('+')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  packages: { gap: px(10), paddingTop: px(10) },
  card: {
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: px(4),
    minWidth: px(120),
    padding: px(12),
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
  parts: { alignItems: 'center' },
  gold: { color: gold.text },
  price: { fontSize: 24, lineHeight: 32, fontWeight: 'bold' },
  before: { textDecorationLine: 'line-through' },
});

import { StyleSheet } from 'react-native';
import { Pressable, ScrollView, Text } from '#/kit';
import type { SchoolPackage } from '#/screens/tavrelBaby/requests/schoolPackage';
import { px, themeColors } from '#/theme';
import { calculatePrice } from '#/utils/money';
import { yearlyPrice } from './packages';

type Props = { packages: readonly SchoolPackage[]; chosen: SchoolPackage; onChoose: (chosen: SchoolPackage) => void };

/** The packages on offer, with what they cost for a year. */
export const Combos = ({ packages, chosen, onChoose }: Props) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    role="radiogroup"
    style={styles.row}
    contentContainerStyle={styles.packages}
  >
    {packages.map((one) => {
      const isChosen = one.id === chosen.id;
      const price = yearlyPrice(one);
      return (
        <Pressable
          key={one.id}
          role="radio"
          aria-checked={isChosen}
          onPress={() => onChoose(one)}
          style={[styles.card, isChosen && styles.chosen]}
        >
          <Text variant="h3" numberOfLines={2} style={styles.name}>
            {one.packageName}
          </Text>
          <Text variant="p1" color="accentText">
            ¥<Text style={styles.price}>{calculatePrice(price, 1)}</Text>
          </Text>
          <Text variant="p3" color="gray300" style={styles.before}>
            {price !== one.price && `¥${calculatePrice(one.price, 1)}`}
          </Text>
        </Pressable>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  row: { marginHorizontal: -px(16) }, // it goes on to the edges of the screen
  packages: { gap: px(10), paddingHorizontal: px(16) },
  card: {
    alignItems: 'center',
    gap: px(4),
    minWidth: px(120),
    padding: px(12),
    borderWidth: 1.5,
    borderColor: themeColors.gray100,
    borderRadius: px(10),
    backgroundColor: '#fff',
  },
  name: { maxWidth: px(160), textAlign: 'center' },
  chosen: { borderColor: themeColors.primary200, backgroundColor: themeColors.primary2001A },
  price: { fontSize: 22, lineHeight: 30, fontWeight: 'bold', color: themeColors.accentText },
  before: { textDecorationLine: 'line-through' },
});

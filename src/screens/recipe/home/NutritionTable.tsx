import { StyleSheet, View } from 'react-native';
import { Loaded } from '#/components/requests/Loaded';
import type { RequestState } from '#/components/requests/useRequest';
import { ScrollView, Text } from '#/kit';
import type { NutritionStandardItem, NutritionValues } from '#/screens/recipe/requests/cookbooks';
import { hairlineWidth, px, themeColors } from '#/theme';

type Props = {
  standard: RequestState<NutritionStandardItem[]>;
  /** The nutrition of all dishes of the day together. */
  total: NutritionValues;
};

/** How much of each nutrient a child gets in a day. */
export const NutritionTable = ({ standard, total }: Props) => (
  <Loaded request={standard}>
    {(nutrients) => (
      <ScrollView contentContainerStyle={styles.table}>
        <Row name="营养素" amount="摄入量" isHead />
        {nutrients.map(({ nutritionCode: code, nutritionName, unit }) => (
          <Row key={code} name={nutritionName} amount={`${total[code] ? total[code].toFixed(2) : 0}${unit}`} />
        ))}
      </ScrollView>
    )}
  </Loaded>
);

const Row = ({ name, amount, isHead }: { name: string; amount: string; isHead?: boolean }) => (
  <View style={[styles.row, isHead && styles.head]}>
    <Text variant={isHead ? 'h3' : 'p2'} style={styles.name}>
      {name}
    </Text>
    <Text variant={isHead ? 'h3' : 'p2'}>{amount}</Text>
  </View>
);

const styles = StyleSheet.create({
  table: { padding: px(16) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    minHeight: px(44),
    paddingHorizontal: px(12),
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
  head: { borderRadius: px(8), borderBottomWidth: 0, backgroundColor: themeColors.tertiaryBackground },
  name: { flex: 1 },
});

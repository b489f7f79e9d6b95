import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import type { RecipeDish } from '#/screens/recipe/requests/dishes';
import { colourOf, type RecipeSection } from '#/screens/recipe/sections';
import { px, readableColor, themeColors } from '#/theme';
import { keysOf } from '#/utils/keysOf';

type Props = {
  sections: readonly RecipeSection[];
  /** Whether the grams of each ingredient are shown. */
  isUse: boolean;
};

/** A day's dishes by meal, read-only. */
export const RecipeViewDish = ({ sections, isUse }: Props) =>
  sections.map((section, index) => (
    <Meal key={section.sectionId} {...section} colour={colourOf(index)} isUse={isUse} />
  ));

function Meal({ mealName, dishList, colour, isUse }: RecipeSection & { colour: string; isUse: boolean }) {
  const color = readableColor(colour);
  const keys = keysOf(dishList.map(({ dishName }) => dishName));
  return (
    <View style={styles.meal}>
      <View style={styles.head}>
        <View style={[styles.bar, { backgroundColor: colour }]} />
        <Text selectable role="heading" variant="h2" style={[styles.name, { color }]}>
          {mealName}
        </Text>
      </View>
      <View style={styles.dishes}>
        {dishList.map((dish, index) => (
          <View key={keys[index]} style={styles.dish}>
            <Text selectable variant="p1" style={{ color }}>
              {dish.dishName}
            </Text>
            {isUse && <Ingredients {...dish} />}
          </View>
        ))}
      </View>
    </View>
  );
}

type IngredientsProps = Pick<RecipeDish, 'ingredientList'> & { separator?: string };

/** How many grams of each ingredient are in a dish. */
export function Ingredients({ ingredientList, separator = '、' }: IngredientsProps) {
  if (!ingredientList?.length) return null;
  return (
    <Text selectable variant="p3" color="gray400">
      {ingredientList.map(({ ingredientName, amount }) => `${ingredientName}${amount || 0}g`).join(separator)}
    </Text>
  );
}

const styles = StyleSheet.create({
  meal: { gap: px(8) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  bar: { width: px(4), height: px(16), borderRadius: px(2) },
  name: { flex: 1 },
  dishes: { gap: px(12), padding: px(12), borderRadius: px(8), backgroundColor: themeColors.tertiaryBackground },
  dish: { gap: px(4) },
});

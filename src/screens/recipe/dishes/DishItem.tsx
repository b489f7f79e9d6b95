import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { CheckMark, Pressable, Text } from '#/kit';
import { TickList } from '#/screens/recipe/picking/TickList';
import type { Ticked } from '#/screens/recipe/picking/useTicked';
import type { RecipeDish } from '#/screens/recipe/requests/dishes';
import { useIsUse } from '#/screens/recipe/useIsUse';
import { px } from '#/theme';
import { askGrams } from './IngredientsWeightAlert';

type Props = Omit<ComponentProps<typeof TickList<RecipeDish>>, 'renderItem'> & { ticked: Ticked<RecipeDish> };

/** A list of dishes to tick. If recipes show grams, a tick asks for them. */
export function DishItem({ ticked, ...list }: Props) {
  const isUse = useIsUse();
  return <TickList {...list} renderItem={({ item }) => <DishRow dish={item} ticked={ticked} usesGrams={isUse} />} />;
}

type RowProps = { dish: RecipeDish; ticked: Ticked<RecipeDish>; usesGrams: boolean };

const DishRow = memo(function DishRow({ dish, ticked, usesGrams }: RowProps) {
  const { id, dishName, ingredientList } = dish;
  const chosen = useStore(ticked, ({ items }) => items.find((one) => one.id === id));

  const others = () => ticked.getState().items.filter((one) => one.id !== id);
  const untick = () => ticked.setState({ items: others() });
  const tick = (edited: RecipeDish) => ticked.setState({ items: [...others(), edited] });
  const editGrams = async (before: RecipeDish) => {
    const edited = await askGrams(before);
    if (edited) tick(edited);
  };
  const hasIngredients = Boolean(ingredientList?.length);
  const toggle = () => {
    if (chosen) untick();
    else if (usesGrams && hasIngredients) void editGrams(dish);
    else tick(dish);
  };

  return (
    <View style={styles.row}>
      <CheckMark isChecked={chosen !== undefined} aria-label={dishName} size={px(20)} onPress={toggle} />
      <Pressable
        aria-label={chosen && hasIngredients ? `${dishName}的食材` : `选择${dishName}`}
        onPress={() => (chosen && hasIngredients ? editGrams(chosen) : toggle())}
        style={styles.name}
      >
        <Text variant="p1">{dishName}</Text>
      </Pressable>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12), paddingHorizontal: px(16) },
  name: { flex: 1, justifyContent: 'center', minHeight: px(48), paddingVertical: px(8) },
});

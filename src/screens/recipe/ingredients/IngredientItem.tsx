import { type ComponentProps, memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { CheckMark, Pressable, Text } from '#/kit';
import { GramField } from '#/screens/recipe/dishes/GramFields';
import { TickList } from '#/screens/recipe/picking/TickList';
import type { FoodItem } from '#/screens/recipe/requests/dishes';
import { px } from '#/theme';
import type { useIngredients } from './useIngredients';

type Choice = Omit<ReturnType<typeof useIngredients>, 'confirm'>;
type Props = Omit<ComponentProps<typeof TickList<FoodItem>>, 'renderItem'> & Choice;

/** A list of ingredients to tick, each with a field for its grams. */
export const IngredientItem = ({ ticked, unticked, ...list }: Props) => (
  <TickList {...list} renderItem={({ item }) => <IngredientRow food={item} ticked={ticked} unticked={unticked} />} />
);

type RowProps = Choice & { food: FoodItem };

const IngredientRow = memo(function IngredientRow({ food, ticked, unticked }: RowProps) {
  const { id, name, diet } = food;
  const chosen = useStore(ticked, ({ items }) => items.find(({ ingredientId }) => ingredientId === id));
  const [typed, setTyped] = useState(''); // the grams of an ingredient that isn't ticked
  const grams = String(chosen?.amount ?? typed);

  const toggle = () => {
    setTyped(grams);
    unticked.delete(id);
    ticked.setState(({ items }) => ({
      items: chosen
        ? items.filter((one) => one !== chosen)
        : [...items, { ingredientId: id, id, amount: grams, ingredientName: name, diet }],
    }));
  };
  const changeGrams = (amount: string) => {
    setTyped(amount);
    if (!chosen) {
      if (amount) unticked.set(id, name);
      else unticked.delete(id);
      return;
    }
    ticked.setState(({ items }) => ({ items: items.map((one) => (one === chosen ? { ...one, amount } : one)) }));
  };

  return (
    <View style={styles.row}>
      <CheckMark isChecked={chosen !== undefined} aria-label={name} size={px(20)} onPress={toggle} />
      <Pressable aria-label={`选择${name}`} onPress={toggle} style={styles.name}>
        <Text variant="p1">{name}</Text>
      </Pressable>
      <GramField name={name} value={grams} onChange={changeGrams} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(8), paddingVertical: px(4), paddingHorizontal: px(16) },
  name: { flex: 1, justifyContent: 'center', minHeight: px(44) },
});

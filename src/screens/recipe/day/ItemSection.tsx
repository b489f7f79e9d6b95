import { useNavigation } from '@react-navigation/native';
import { memo, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { recipeImages } from '#/assets/images/recipe';
import { DeleteBadge } from '#/components/media/DeleteBadge';
import type { Navigation } from '#/components/navigation/routes';
import { confirm, Pressable, Text, TextInput, toast } from '#/kit';
import { useRecipeStore } from '#/screens/recipe/recipeStore';
import type { RecipeDish } from '#/screens/recipe/requests/dishes';
import { changeSection, colourOf, type RecipeSection } from '#/screens/recipe/sections';
import { Analytics } from '#/services/analytics/Analytics';
import { px, readableColor, themeColors } from '#/theme';
import { keysOf } from '#/utils/keysOf';
import { AddLine } from './AddLine';
import { Ingredients } from './RecipeViewDish';

type Props = { itemSection: RecipeSection; itemSectionIndex: number; isUse: boolean };

const pencils = ['editIcon1', 'editIcon2', 'editIcon3', 'editIcon4', 'editIcon5'] as const;

/** A meal of the day that is being edited. */
export const ItemSection = memo(function ItemSection({ itemSection, itemSectionIndex, isUse }: Props) {
  const { sectionId: id, mealName, dishList } = itemSection;
  const navigation = useNavigation<Navigation<'RecipeStack'>>();
  const recipe = useRecipeStore();
  const { edit } = recipe.getState();
  const [isNaming, setIsNaming] = useState(false);
  const color = readableColor(colourOf(itemSectionIndex));
  const change = (changed: Partial<RecipeSection>) =>
    edit(({ recipeSectionList }) => ({ recipeSectionList: changeSection(recipeSectionList, id, () => changed) }));

  const addDishes = () => {
    Analytics.track('recipe_edit_adddishes_click');
    recipe.setState({ checkedDishListData: dishList });
    navigation.navigate('DishTypeListScreen', { id });
  };
  const remove = async () => {
    if (!(await confirm({ title: '提示?', content: `确认是否删除"${mealName}"这个餐段？` }))) return;
    edit(({ recipeSectionList }) => ({
      recipeSectionList: recipeSectionList.filter(({ sectionId }) => sectionId !== id),
    }));
    toast.middle('删除成功');
  };

  const keys = keysOf(dishList.map(({ dishName }) => dishName));
  return (
    <View style={styles.section}>
      {isNaming ? (
        <TextInput
          autoFocus
          aria-label="餐段名称"
          placeholder="填写餐段"
          maxLength={12}
          value={mealName}
          onChangeText={(typed) => change({ mealName: typed })}
          onBlur={() => setIsNaming(false)}
          textStyle={{ color }}
        />
      ) : (
        <Pressable aria-label={`修改餐段${mealName}`} onPress={() => setIsNaming(true)} style={styles.head}>
          <Text variant="h2" style={{ flexShrink: 1, color }}>
            {mealName}
          </Text>
          <Image source={recipeImages[pencils[itemSectionIndex % pencils.length] ?? 'editIcon1']} style={styles.icon} />
        </Pressable>
      )}
      {dishList.map((dish, index) => (
        <DishRow
          key={keys[index]}
          dish={dish}
          color={color}
          isUse={isUse}
          onOpen={() =>
            navigation.navigate('IngredientsDetailScreen', { id, dishId: dish.id, dishName: dish.dishName })
          }
          onRemove={() => change({ dishList: dishList.filter((other) => other !== dish) })}
        />
      ))}
      <AddLine title="增加菜肴" onPress={addDishes} />
      <DeleteBadge label={`删除餐段${mealName}`} onPress={remove} />
    </View>
  );
});

type RowProps = { dish: RecipeDish; color: string; isUse: boolean; onOpen: () => void; onRemove: () => void };

/** If recipes show grams, a dish opens a page where they are edited. Otherwise it can only be removed. */
function DishRow({ dish, color, isUse, onOpen, onRemove }: RowProps) {
  const { dishName } = dish;
  const name = (
    <Text variant="p1" style={[styles.name, { color }]}>
      {dishName}
    </Text>
  );
  if (!isUse)
    return (
      <View style={styles.dish}>
        {name}
        <Pressable aria-label={`删除${dishName}`} hitSlop={px(12)} onPress={onRemove}>
          <Image source={commonImages.redDeleteIcon} style={styles.icon} />
        </Pressable>
      </View>
    );
  return (
    <Pressable aria-label={`${dishName}的食材`} onPress={onOpen} style={styles.dish}>
      <View style={styles.name}>
        {name}
        <Ingredients {...dish} separator="  " />
      </View>
      <Image source={commonImages.rightArrowIcon} style={styles.icon} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  section: {
    gap: px(4),
    padding: px(12),
    paddingBottom: px(4),
    borderRadius: px(8),
    backgroundColor: themeColors.tertiaryBackground,
  },
  head: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: px(6), minHeight: px(44) },
  name: { flexShrink: 1, flexGrow: 1 },
  icon: { width: px(18), height: px(18) },
  dish: { flexDirection: 'row', alignItems: 'center', gap: px(12), minHeight: px(40) },
});

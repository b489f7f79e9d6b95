import { Image, StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable, Text, toast } from '#/kit';
import { recipeStore } from '#/screens/recipe/recipeStore';
import { addSection, type RecipeSection } from '#/screens/recipe/sections';
import { px, themeColors } from '#/theme';
import { ItemSection } from './ItemSection';

type Props = { sections: readonly RecipeSection[]; isUse: boolean };

/** The meals of the day that is written. */
export function RecipeSectionEdit({ sections, isUse }: Props) {
  const edit = recipeStore((state) => state.edit);
  const add = () => {
    edit(({ recipeSectionList }) => ({ recipeSectionList: addSection(recipeSectionList) }));
    toast.middle('添加成功');
  };
  return (
    <>
      {sections.map((section, place) => (
        <ItemSection key={section.sectionId} itemSection={section} itemSectionIndex={place} isUse={isUse} />
      ))}
      <Pressable onPress={add} style={styles.add}>
        <Image source={commonImages.blueAddIcon} style={styles.icon} />
        <Text variant="p1" color="accentText">
          增加餐段
        </Text>
      </Pressable>
    </>
  );
}

const styles = StyleSheet.create({
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px(6),
    height: px(48),
    borderRadius: px(8),
    backgroundColor: themeColors.tertiaryBackground,
  },
  icon: { width: px(18), height: px(18) },
});

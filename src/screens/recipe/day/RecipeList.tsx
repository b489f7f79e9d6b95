import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardScrollView, ScrollView } from '#/kit';
import type { EditedDay } from '#/screens/recipe/cookbook';
import { Analytics } from '#/services/analytics/Analytics';
import { px, unitWidth } from '#/theme';
import { RecipeEdit } from './RecipeEdit';
import { RecipeSectionEdit } from './RecipeSectionEdit';
import { RecipeViewDish } from './RecipeViewDish';
import { RecipeViewImage } from './RecipeViewImage';

type Props = {
  /** "YYYY-MM-DD" */
  date: string;
  day: EditedDay;
  /** Whether the day is being edited. */
  edit: boolean;
  /** Whether the grams of each ingredient are shown. */
  isUse: boolean;
};

/** A day's pictures and meals, read-only or to edit. */
export function RecipeList({ date, day, edit, isUse }: Props) {
  useEffect(() => Analytics.track('recipe_todayis_view'), []);
  const { recipeSectionList: sections, cookPictureList: pictures } = day;

  if (edit)
    return (
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <RecipeEdit date={date} pictures={pictures} />
        <RecipeSectionEdit sections={sections} isUse={isUse} />
      </KeyboardScrollView>
    );
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {pictures.length > 0 && <RecipeViewImage pictures={pictures} hasOnlyPictures={sections.length === 0} />}
      <RecipeViewDish sections={sections} isUse={isUse} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: px(16), paddingVertical: px(16), paddingHorizontal: 32 * unitWidth },
});

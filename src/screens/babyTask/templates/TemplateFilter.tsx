/*
 * Shows the current grade and category and reports a new choice through `onChange`, so the filter
 * itself belongs to the parent. The grade is picked from a list of options, the category from a
 * row of chips. Each change copies the whole value and replaces one half, so the other choice
 * stays. The only state kept here is whether the chips are unfolded.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Image, LayoutAnimation, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { Pressable, pickOptions, Text } from '#/kit';
import type { TemplateCategory } from '#/screens/babyTask/requests/templates';
import { SearchFilterRow } from '#/screens/babyTask/SearchFilterRow';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { columnWidth, px, themeColors, unitWidth } from '#/theme';

/** 0 stands for all categories, and for all grades. */
export type TemplateFilterValue = { templateCate: Id; scope: number };

type Props = {
  /** The platform's categories. Until they have loaded, only the grade can be chosen. */
  categories?: readonly TemplateCategory[];
  /**
   * Its `scope` is used as an index into `grades`, so it has to lie between 0 and 4.
   */
  value: TemplateFilterValue;
  onChange: (value: TemplateFilterValue) => void;
};

/**
 * The position in this array is the `scope` that is sent: "小班" is 2. Moving or inserting an entry
 * changes what the others mean.
 */
const grades = ['全年级', '托幼', '小班', '中班', '大班'];
/**
 * Its id 0 matches the filter value for no category, so this chip is marked as chosen at the
 * start.
 */
const allCategories: TemplateCategory = { id: 0, title: '全部' };

/** The bar above the templates: opens the search, and chooses a grade and a category. */
export function TemplateFilter({ categories = [], value, onChange }: Props) {
  const { navigate } = useNavigation<Navigation<'BabyTaskStack'>>();
  // The chip for all categories comes first and counts as one of the chips.
  const chips = [allCategories, ...categories];
  const [isOpen, setIsOpen] = useState(false);

  const chooseGrade = async () => {
    const options = grades.map((label, scope) => ({ label, value: scope }));
    // When nothing comes back from the picker, the empty array leaves `grade` undefined and the
    // filter stays as it was.
    const [grade] = (await pickOptions({ title: '选择年级', options, value: [value.scope] })) ?? [];
    // Tests the option and not its value, since the value 0 for "全年级" is a valid choice.
    if (!grade) return;
    Analytics.track('homework_template_filter_grade', { grade: grade.label });
    onChange({ ...value, scope: grade.value });
  };
  const chooseCategory = ({ id, title }: TemplateCategory) => {
    Analytics.track('homework_template_filter_topic', { homework_template_type: title });
    onChange({ ...value, templateCate: id });
  };
  const toggle = () => {
    // Has to come before the state change, because it animates the next layout only.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setIsOpen(!isOpen);
  };

  // Folded chips keep the height of one line and hide the rest. The arrow appears from the fifth
  // chip on: three categories make four chips and no arrow, four categories make five chips and an
  // arrow.
  return (
    <View style={styles.head}>
      <SearchFilterRow
        filter={grades[value.scope]}
        onSearch={() => navigate('SearchTemplateScreen')}
        onFilter={chooseGrade}
      />
      {categories.length > 0 && (
        <View style={styles.row}>
          <View role="radiogroup" aria-label="分类" style={[styles.chips, !isOpen && styles.closed]}>
            {chips.map((category) => (
              <Category
                key={category.id}
                title={category.title}
                isChosen={category.id === value.templateCate}
                onPress={() => chooseCategory(category)}
              />
            ))}
          </View>
          {chips.length > IN_A_ROW && (
            <Pressable aria-label="全部分类" aria-expanded={isOpen} onPress={toggle} style={styles.toggle}>
              <Image
                source={commonImages.sortDescendIcon}
                style={[styles.arrow, isOpen && { transform: [{ rotate: '180deg' }] }]}
              />
            </Pressable>
          )}
        </View>
      )}
    </View>
  );
}

type CategoryProps = { title: string; isChosen: boolean; onPress: () => void };

const Category = ({ title, isChosen, onPress }: CategoryProps) => (
  <Pressable role="radio" aria-checked={isChosen} onPress={onPress} style={styles.category}>
    <Text
      variant="p2"
      numberOfLines={1}
      adjustsFontSizeToFit
      fontWeight={isChosen ? 'bold' : 'normal'}
      color={isChosen ? 'accentText' : 'gray300'}
    >
      {title}
    </Text>
  </Pressable>
);

/**
 * Both the width of a chip and the limit for showing the arrow depend on this number.
 */
const IN_A_ROW = 4;
/**
 * Shared by the chips, the folded box and the arrow. If they differed, folding would cut through a
 * line of chips or show part of the next.
 */
const LINE = px(40);

const styles = StyleSheet.create({
  head: { paddingHorizontal: 30 * unitWidth, backgroundColor: themeColors.white },
  row: { flexDirection: 'row' },
  chips: { flex: 4, flexDirection: 'row', flexWrap: 'wrap' },
  closed: { height: LINE, overflow: 'hidden' },
  category: {
    alignItems: 'center',
    justifyContent: 'center',
    width: columnWidth(IN_A_ROW),
    height: LINE,
    paddingHorizontal: px(4),
  },
  toggle: { flex: 1, alignItems: 'center', justifyContent: 'center', height: LINE },
  arrow: { width: px(16), height: px(16), resizeMode: 'contain' },
});

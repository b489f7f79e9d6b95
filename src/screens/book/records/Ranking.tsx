/*
 * Ranks the children of the chosen class by their borrowing, narrowed by a time range and a
 * category. Two requests fill the filters, and the picks live in state here and go into the
 * request for the list. Places are counted from the order of the answer, as nothing is sorted on
 * the phone.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { bookImages } from '#/assets/images/book';
import { LocationIndex } from '#/components/controls/anchoredMenu/LocationIndex';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { useClassRequest } from '#/components/school/useClassRequest';
import { Text } from '#/kit';
import { ALL, type BookEnumItem, bookSelect, getBookCategories } from '#/screens/book/requests/books';
import { type ClassBorrowSummary, classBorrowList, RANKING } from '#/screens/book/requests/borrowing';
import { useLibraryClass } from '#/screens/book/useLibraryClass';
import { px, readableColor, themeColors } from '#/theme';
import { StudentRow } from './StudentRow';

/** The children of the class who read most, by time range and category. */
export function Ranking() {
  const { classId } = useLibraryClass();
  // 4 asks for the time ranges of the ranking.
  const times = useRequest(bookSelect, [4]);
  const categories = useRequest(getBookCategories, [{}]);
  // Both filters start at the entry with id 0, which the request takes as no limit, so the list
  // needn't wait for the menus.
  const [time, setTime] = useState(ALL);
  const [category, setCategory] = useState(ALL);
  const students = useClassRequest(
    classBorrowList,
    [{ borrowStatus: RANKING, classId, timeRange: time.id, categoryId: category.id ?? 0 }],
    { needsClass: classId === '', none: [] },
  );
  return (
    <>
      <View style={styles.filters}>
        <SelectBar label="时间：" menuList={times.data} chosen={time} onChoose={setTime} />
        <SelectBar label="类型：" menuList={categories.data} chosen={category} onChoose={setCategory} />
      </View>
      <PagedList request={students} keyExtractor={({ studentId }) => String(studentId)} renderItem={renderStudent} />
    </>
  );
}

/**
 * The index starts at 0, so the first child gets place 1. No `borrowStatus` is passed, which
 * leaves these rows without a tap.
 */
const renderStudent = ({ item, index }: { item: ClassBorrowSummary; index: number }) => (
  <StudentRow student={item} place={index + 1} />
);

type BarProps = {
  label: string;
  menuList?: BookEnumItem[];
  chosen: BookEnumItem;
  onChoose: (entry: BookEnumItem) => void;
};

/**
 * The entry for everything is put in front here, because the loaded options don't bring it from
 * this code. Until they arrive `menuList` is undefined and the menu holds that entry alone. The
 * chosen name is grey while it equals that entry's name and coloured for any other pick.
 */
const SelectBar = ({ label, menuList = [], chosen, onChoose }: BarProps) => (
  <LocationIndex
    label={label}
    menuList={[ALL, ...menuList]}
    content={chosen.name}
    onPress={onChoose}
    style={{ flex: 1 }}
  >
    <View style={styles.bar}>
      <Text variant="p2" color="gray400">
        {label}{' '}
      </Text>
      <Text
        variant="p2"
        numberOfLines={1}
        style={{ flexShrink: 1, color: chosen.name === ALL.name ? themeColors.gray300 : readableColor('#17C5A6') }}
      >
        {chosen.name}
      </Text>
      <Image source={bookImages.arrowDownGray} style={styles.arrow} />
    </View>
  </LocationIndex>
);

const styles = StyleSheet.create({
  filters: { flexDirection: 'row', backgroundColor: themeColors.gray50 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: px(44),
    paddingHorizontal: px(8),
  },
  arrow: { width: px(10), height: px(10), marginLeft: px(4) },
});

/*
 * Offers the age groups in a menu anchored to a button that shows the current choice. The
 * selection belongs to the parent: a tap goes out through `changeCallback` and comes back as
 * `selected`.
 */
import { Image, StyleSheet, View } from 'react-native';
import { bookImages } from '#/assets/images/book';
import { LocationIndex } from '#/components/controls/anchoredMenu/LocationIndex';
import { useRequest } from '#/components/requests/useRequest';
import { Text } from '#/kit';
import { ALL, type BookEnumItem, bookSelect } from '#/screens/book/requests/books';
import { px } from '#/theme';

type Props = { selected: BookEnumItem; changeCallback: (age: BookEnumItem) => void };

/** Chooses the age of the children for whom books are shown. */
export function SelectTab({ selected, changeCallback }: Props) {
  const ages = useRequest(bookSelect, [2]);
  // ALL is added here rather than taken from the answer, so the menu has an entry even while the
  // ages are loading. Its id also decides the paler text colour.
  return (
    <LocationIndex
      label="年龄段："
      menuList={[ALL, ...(ages.data ?? [])]}
      content={selected.name}
      onPress={changeCallback}
      isAtRight
    >
      <View style={styles.button}>
        <Text variant="p2" color={selected.id === ALL.id ? 'gray300' : 'gray500'}>
          {selected.name}
        </Text>
        <Image source={bookImages.arrowDownGray} style={styles.arrow} />
      </View>
    </LocationIndex>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: px(4), height: px(36) },
  arrow: { width: px(10), height: px(10) },
});

import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable, SearchBar, Text } from '#/kit';
import { px, unitWidth } from '#/theme';

type Props = {
  /** The name of the current filter. */
  filter?: string;
  onSearch: () => void;
  onFilter: () => void;
};

/** The line above a list that opens its search and its filter. */
export const SearchFilterRow = ({ filter, onSearch, onFilter }: Props) => (
  <View style={styles.line}>
    <SearchBar editable={false} onPress={onSearch} style={styles.search} />
    <Pressable hitSlop={{ top: 8, bottom: 8, right: 12 }} onPress={onFilter} style={styles.filter}>
      <Text variant="p2" numberOfLines={1} style={styles.name}>
        {filter}
      </Text>
      <Image source={commonImages.downArrowSolidGreyIcon} style={styles.arrow} />
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: px(12), height: px(52) },
  search: { flex: 1 },
  filter: { flexDirection: 'row', alignItems: 'center', gap: px(4), height: px(36) },
  name: { maxWidth: 120 * unitWidth, flexShrink: 1 },
  arrow: { width: px(10), height: px(10) },
});

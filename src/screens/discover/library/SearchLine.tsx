import { StyleSheet } from 'react-native';
import { SearchBar } from '#/kit';
import { useOpenPage } from '#/screens/discover/useOpenPage';
import { px } from '#/theme';

/** Looks like a search field; a tap opens the search screen. */
export function SearchLine({ coinEnabled }: { coinEnabled: boolean }) {
  const openPage = useOpenPage(coinEnabled);
  return (
    <SearchBar
      editable={false}
      placeholder="去搜点感兴趣的"
      onPress={() => openPage('SearchScreen')}
      style={styles.search}
    />
  );
}

const styles = StyleSheet.create({ search: { marginHorizontal: px(16), marginVertical: px(8) } });

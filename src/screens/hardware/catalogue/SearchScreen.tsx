import { Keyboard, StyleSheet, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { SearchBarComponent } from '#/components/controls/SearchBar';
import { useSearchText } from '#/components/controls/useSearchText';
import { Container } from '#/components/page/Container';
import { useRequest } from '#/components/requests/useRequest';
import { getProduct } from '#/screens/hardware/requests/products';
import { px, unitWidth } from '#/theme';
import { ProductRows } from './ProductRows';

/** Finds products while the user types. */
export function SearchScreen() {
  const search = useSearchText(100);
  const { keyword } = search;
  const found = useRequest(getProduct, [{ keyword, page: 1, per_page: 100 }], { when: keyword !== '' });
  return (
    <Container>
      <View style={styles.line}>
        <SearchBarComponent
          value={search.text}
          onChangeText={search.type}
          onSubmitEditing={search.submit}
          placeholder="请输入关键词"
          maxLength={15}
          autoFocus
          cancelButton={false}
          containerStyle={styles.field}
        />
        {/* The search runs while the user types, so the button only closes the keyboard. */}
        <Button
          title="搜索"
          width={124 * unitWidth}
          height={80 * unitWidth}
          textStyle={styles.title}
          onPress={Keyboard.dismiss}
        />
      </View>
      {search.text.trim() !== '' && keyword !== '' && <ProductRows request={found} />}
    </Container>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: px(12), paddingVertical: px(8), paddingHorizontal: px(16) },
  field: { flex: 1 },
  title: { fontSize: 28 * unitWidth },
});

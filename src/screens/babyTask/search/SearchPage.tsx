import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSearchText } from '#/components/controls/useSearchText';
import { Container } from '#/components/page/Container';
import { Empty, Pressable, SearchBar, Text } from '#/kit';
import { onBackPressed } from '#/services/host';
import { px } from '#/theme';

/** Searches while the user types. The results stay when the field is cleared. */
export function SearchPage({ children }: { children: (keyword: string) => ReactNode }) {
  const navigation = useNavigation();
  const { text, keyword: typedKeyword, type, submit } = useSearchText(500);
  const [keyword, setKeyword] = useState('');
  if (typedKeyword && typedKeyword !== keyword) setKeyword(typedKeyword);

  const cancel = () => {
    Keyboard.dismiss();
    onBackPressed(navigation);
  };
  return (
    <Container>
      <View style={styles.line}>
        <SearchBar
          value={text}
          onChangeText={type}
          onSearch={submit}
          placeholder="请输入关键词"
          autoFocus
          style={styles.field}
        />
        <Pressable hitSlop={12} onPress={cancel}>
          <Text variant="p1" color="gray400">
            取消
          </Text>
        </Pressable>
      </View>
      {keyword === '' ? <Empty /> : children(keyword)}
    </Container>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: px(12), height: px(52), paddingHorizontal: px(16) },
  field: { flex: 1 },
});

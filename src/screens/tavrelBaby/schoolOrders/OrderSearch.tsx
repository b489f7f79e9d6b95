import { StyleSheet, View } from 'react-native';
import { pickOption } from '#/components/controls/picker/pickOption';
import type { SearchText } from '#/components/controls/useSearchText';
import { Icon, Pressable, SearchBar, Text } from '#/kit';
import { px, themeColors } from '#/theme';

const modes = [
  { title: '按订单', value: 1, placeholder: '请输入订单编号' },
  { title: '按学生', value: 2, placeholder: '请输入学生姓名' },
];

export const BY_ORDER = 1;

type Props = {
  /** Whether to search by order number or by child. */
  mode: number;
  onMode: (mode: number) => void;
  search: SearchText;
};

/** Finds orders of parents by their number or by the child. */
export function OrderSearch({ mode, onMode, search }: Props) {
  const current = modes.find(({ value }) => value === mode);
  const chooseMode = async () => {
    const chosen = await pickOption('搜索方式', modes, mode);
    if (chosen === undefined) return;
    onMode(chosen);
    search.submit('');
  };
  return (
    <View style={styles.bar}>
      <Pressable hitSlop={8} onPress={() => void chooseMode()} style={styles.mode}>
        <Text variant="p2">{current?.title}</Text>
        <Icon name="caret-down-fill" size={px(12)} color={themeColors.gray300} />
      </Pressable>
      <SearchBar
        value={search.text}
        onChangeText={search.type}
        onSearch={search.submit}
        placeholder={current?.placeholder}
        style={styles.field}
      />
      <Pressable hitSlop={8} onPress={() => search.submit('')}>
        <Text variant="p2" color="accentText">
          取消
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingVertical: px(8),
    paddingHorizontal: px(16),
    backgroundColor: '#fff',
  },
  mode: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
  field: { flex: 1 },
});

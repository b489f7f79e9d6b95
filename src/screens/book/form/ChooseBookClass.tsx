import { StyleSheet, View } from 'react-native';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { useSelection } from '#/components/requests/useSelection';
import { Button, Modal, Pressable, ScrollView, Text, toast } from '#/kit';
import { type BookCategory, getBookCategories } from '#/screens/book/requests/books';
import { deviceHeight, px, readableColor, themeColors } from '#/theme';

type Props = { isOpen: boolean; onClose: () => void; onChoose: (categories: BookCategory[]) => void };

/** A dialog to choose a book's categories. It keeps the ticks until the form closes. */
export function ChooseBookClass({ isOpen, onClose, onChoose }: Props) {
  const categories = useRequest(getBookCategories, [{ withBooks: false }]);
  const all = categories.data ?? [];
  const { chosen, toggle } = useSelection(all.map(({ id }) => id));
  const confirm = () => {
    if (chosen.length === 0) return toast.middle('请选择分类！');
    onChoose(all.filter(({ id }) => chosen.includes(id)).map(({ id, name }) => ({ id, name })));
    onClose();
  };
  return (
    <Modal visible={isOpen} onClose={onClose}>
      <View style={styles.card}>
        <View style={styles.head}>
          <Text role="heading" variant="h2">
            选择分类
          </Text>
          <Pressable hitSlop={12} onPress={onClose}>
            <Text variant="p1" color="gray300">
              取消
            </Text>
          </Pressable>
        </View>
        <Loaded request={categories} isSmall>
          {() => (
            <ScrollView style={styles.list} contentContainerStyle={styles.tags}>
              {all.map(({ id, name }) => (
                <CategoryTag key={id} name={name} isTicked={chosen.includes(id)} onPress={() => toggle(id)} />
              ))}
            </ScrollView>
          )}
        </Loaded>
        <Button size="large" title="确认" onPress={confirm} />
        <Text variant="p3" color="gray300" textAlign="center">
          选择分类确认后不能修改
        </Text>
      </View>
    </Modal>
  );
}

type TagProps = { name: string; isTicked: boolean; onPress: () => void };

const CategoryTag = ({ name, isTicked, onPress }: TagProps) => (
  <Pressable
    role="checkbox"
    aria-label={name}
    aria-checked={isTicked}
    onPress={onPress}
    style={[styles.tag, isTicked && styles.ticked]}
  >
    <Text variant="p2" style={{ color: isTicked ? readableColor(HIGHLIGHT) : themeColors.gray400 }}>
      {name}
    </Text>
  </Pressable>
);

const HIGHLIGHT = '#17C5A6';

const styles = StyleSheet.create({
  card: {
    width: px(310),
    minHeight: px(240),
    gap: px(12),
    padding: px(16),
    borderRadius: px(12),
    backgroundColor: '#fff',
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  list: { flexGrow: 0, maxHeight: deviceHeight / 2 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: px(10) },
  tag: {
    height: px(34),
    justifyContent: 'center',
    paddingHorizontal: px(14),
    borderWidth: 1,
    borderColor: themeColors.gray50,
    borderRadius: px(17),
    backgroundColor: themeColors.gray50,
  },
  ticked: { borderColor: HIGHLIGHT, backgroundColor: '#17C5A61A' },
});

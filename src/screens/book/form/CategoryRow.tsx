import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button, FormItem, ScrollView, Tag, toast } from '#/kit';
import type { BookCategory } from '#/screens/book/requests/books';
import { isStaff, userStore } from '#/store/userStore';
import { px } from '#/theme';
import { ChooseBookClass } from './ChooseBookClass';

type Props = {
  categories: BookCategory[];
  /** False for a stored book: its categories can't be changed. */
  canChoose: boolean;
  onChoose: (categories: BookCategory[]) => void;
};

/** The categories of a book. They can be chosen only once. */
export function CategoryRow({ categories, canChoose, onChoose }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const name = userStore(isStaff) ? '添加分类' : '暂无分类';
  return (
    <FormItem title="分类:">
      {categories.length > 0 ? (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          style={styles.row}
          contentContainerStyle={styles.tags}
        >
          {categories.map((category) => (
            <Tag key={category.id} text={category.name} />
          ))}
        </ScrollView>
      ) : (
        <Button
          size="small"
          type="secondary"
          title={name}
          onPress={() => (canChoose ? setIsOpen(true) : toast.middle('分类不可编辑'))}
          style={styles.button}
        />
      )}
      <ChooseBookClass isOpen={isOpen} onClose={() => setIsOpen(false)} onChoose={onChoose} />
    </FormItem>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, alignSelf: 'stretch' },
  tags: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', gap: px(8) },
  button: { alignSelf: 'flex-end', paddingHorizontal: px(12) },
});

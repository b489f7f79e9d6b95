import { StyleSheet, View } from 'react-native';
import { PictureGrid } from '#/components/media/upload/PictureGrid';
import { usePictureEditing } from '#/components/media/upload/usePictureEditing';
import { BottomBar } from '#/components/page/BottomBar';
import { Loaded } from '#/components/requests/Loaded';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { Button, FormItem, KeyboardScrollView, ListSection, Text, TextArea, TextItem } from '#/kit';
import { addBook, bookInfoById, editBook } from '#/screens/book/requests/books';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { type BookFields, bodyOf, fieldsOf, problemOf, typedStock } from './bookFields';
import { CategoryRow } from './CategoryRow';

type Props = {
  initialFields: BookFields;
  /** The book to edit. Without it, a book is added. */
  bookId?: Id;
  /** The library has this book already: only one more copy is added, and the fields can't be edited. */
  isInLibrary?: boolean;
};

export function BookEditor({ initialFields, bookId, isInLibrary = false }: Props) {
  const isEdit = bookId !== undefined;
  const cover = usePictureEditing({ module: 'book', max: 1 }, (edit) =>
    change((fields) => ({ cover: edit(fields.cover) })),
  );
  const photos = usePictureEditing({ module: 'book', max: 9 }, (edit) =>
    change((fields) => ({ photos: edit(fields.photos) })),
  );
  const isUploading = cover.isUploading || photos.isUploading;
  const { record, form, change, text, submit, isBusy } = useRecordForm({
    empty: initialFields,
    record: isEdit ? { question: bookInfoById, args: [bookId], read: fieldsOf } : undefined,
    // The fields of a book that the library has are read-only: the user can't correct them here.
    check: (fields) => (isInLibrary ? undefined : problemOf(fields, isEdit)),
    save: (fields) => (isEdit ? editBook(bookId, bodyOf(fields)) : addBook(bodyOf(fields))),
    unsaved: '图书尚未保存',
    isUploading,
    success: isEdit ? '编辑完成' : '添加成功',
    closes: true,
  });
  const editable = !isInLibrary;

  return (
    <Loaded request={record}>
      {() => (
        <>
          <KeyboardScrollView contentContainerStyle={styles.page}>
            <ListSection>
              <TextItem title="书名:" isWrapped placeholder="请输入书名" editable={editable} {...text('title')} />
              <TextItem title="ISBN:" placeholder="请输入ISBN" editable={editable} {...text('isbn')} />
              <TextItem title="作者:" placeholder="请输入作者" editable={editable} {...text('author')} />
              <FormItem title="封面:" isStacked>
                <PictureGrid photos={form.cover} editing={editable ? cover : undefined} />
              </FormItem>
              <CategoryRow
                categories={form.categories}
                canChoose={!isEdit}
                onChoose={(categories) => change({ categories })}
              />
              <TextItem
                title="库存:"
                keyboardType="number-pad"
                maxLength={2}
                editable={editable}
                value={form.stock}
                onChangeText={(typed) => change({ stock: typedStock(typed) })}
              />
              <FormItem title="内容:" isStacked>
                <TextArea
                  boxed
                  rows={4}
                  maxLength={500}
                  placeholder="请输入介绍"
                  editable={editable}
                  value={form.summary}
                  onChangeText={(summary) => change({ summary })}
                />
              </FormItem>
              <FormItem title="图片:" isStacked>
                <PictureGrid photos={form.photos} editing={editable ? photos : undefined} />
              </FormItem>
            </ListSection>
          </KeyboardScrollView>
          <BottomBar>
            <View style={styles.foot}>
              {isInLibrary && (
                <Text variant="p2" color="warningText">
                  书库里已存在此书
                </Text>
              )}
              <Button
                title={isEdit ? '确定' : isInLibrary ? '添加库存' : '确认添加'}
                loading={isBusy || isUploading}
                onPress={submit}
                style={styles.button}
              />
            </View>
          </BottomBar>
        </>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: px(12) },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: px(12) },
  button: { paddingHorizontal: px(28) },
});

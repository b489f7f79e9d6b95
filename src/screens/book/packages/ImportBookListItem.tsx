/*
 * Draws one book of a package as a row whose action is either an import button or a label that the
 * book is there already. A press runs an action that asks first and then posts the ISBN. The row
 * holds no import flag of its own: the updated entry in the cached list gives it a new `item`,
 * which swaps the button for the label.
 */
import { StyleSheet } from 'react-native';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { Button, Text } from '#/kit';
import { BookRow } from '#/screens/book/BookRow';
import { importBooks, type PackageBook, packageBookList } from '#/screens/book/requests/packages';
import { Analytics } from '#/services/analytics/Analytics';
import { px, themeColors } from '#/theme';

/** A book of a package, with a button to import it. */
export function ImportBookListItem({
  item: { isbn, title, bookAuthor, coverImageUrl, isImported },
}: {
  item: PackageBook;
}) {
  const { updateCache } = useAnswerCache();
  const importing = useAction(() => importBooks({ isbn: [isbn] }), {
    confirms: { title: '提示', content: '确定导入？' },
    success: '导入完成',
    // Marks the book in the list: reloading a long package after each book would take long.
    updatesCache: () =>
      updateCache(packageBookList, (book) => (book.isbn === isbn ? { ...book, isImported: true } : book)),
  });
  const handleImportBook = () => {
    // Tracked before the dialog is answered, so a press that the user then cancels counts too.
    Analytics.track('library_ToviBibl._import_click');
    void importing.run();
  };
  return (
    <BookRow
      title={title}
      author={bookAuthor}
      cover={coverImageUrl}
      action={
        isImported ? (
          <Text variant="p2" color="gray300" style={[styles.button, styles.done]}>
            已导入
          </Text>
        ) : (
          <Button
            size="small"
            title=" 导入 "
            loading={importing.isBusy}
            onPress={handleImportBook}
            style={styles.button}
          />
        )
      }
    />
  );
}

/**
 * Both states share `button`. On iOS a text's background is cut to the rounded corners only with
 * `overflow: 'hidden'`.
 */
const styles = StyleSheet.create({
  button: { paddingHorizontal: px(12), borderRadius: px(16) },
  done: { paddingVertical: px(4), overflow: 'hidden', backgroundColor: themeColors.gray50 },
});

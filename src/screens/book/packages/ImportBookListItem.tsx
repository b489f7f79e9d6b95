import { StyleSheet, View } from 'react-native';
import { useAction } from '#/components/requests/useAction';
import { useAnswers } from '#/components/requests/useAnswers';
import { Button, Text } from '#/kit';
import { BookCover } from '#/screens/book/BookCover';
import { importBooks, type PackageBook, packageBookList } from '#/screens/book/requests/packages';
import { Analytics } from '#/services/analytics/Analytics';
import { hairlineWidth, px, themeColors } from '#/theme';

/** A book of a package; it is taken over by itself, too. */
export function ImportBookListItem({
  item: { isbn, title, bookAuthor, coverImageUrl, isImported },
}: {
  item: PackageBook;
}) {
  const { mend } = useAnswers();
  const importing = useAction(() => importBooks({ isbn: [isbn] }), {
    asks: { title: '提示', content: '确定导入？' },
    success: '导入完成',
    // Reading a long package again for each of its books would take long.
    mends: () => mend(packageBookList, (book) => (book.isbn === isbn ? { ...book, isImported: true } : book)),
  });
  const handleImportBook = () => {
    Analytics.track('library_ToviBibl._import_click');
    void importing.run();
  };
  return (
    <View style={styles.row}>
      <BookCover uri={coverImageUrl} />
      <View style={styles.texts}>
        <Text variant="h2" numberOfLines={2}>
          {title}
        </Text>
        <Text variant="p3" color="gray300" numberOfLines={1}>
          {bookAuthor}
        </Text>
      </View>
      {isImported ? (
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
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    padding: px(16),
    borderBottomWidth: hairlineWidth,
    borderColor: themeColors.gray100,
  },
  texts: { flex: 1, gap: px(4) },
  button: { paddingHorizontal: px(12), borderRadius: px(16) },
  done: { paddingVertical: px(4), overflow: 'hidden', backgroundColor: themeColors.gray50 },
});

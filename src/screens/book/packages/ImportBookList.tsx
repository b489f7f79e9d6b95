import { StyleSheet } from 'react-native';
import { BottomBar } from '#/components/page/BottomBar';
import { PagedList } from '#/components/requests/PagedList';
import { useAction } from '#/components/requests/useAction';
import { usePaging } from '#/components/requests/usePaging';
import { Button, Text } from '#/kit';
import { importBooks, type PackageBook, packageBookList } from '#/screens/book/requests/packages';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { ImportBookListItem } from './ImportBookListItem';

/** The books of a package, to import one by one or all at once. */
export function ImportBookList({ packageId }: { packageId: Id }) {
  const books = usePaging(packageBookList, ({ page, pageSize: perPage }) => [{ page, perPage, packageId }]);
  const isComplete =
    books.data.at(-1)?.isAllImported || (!books.hasMore && books.data.every(({ isImported }) => isImported));
  const importing = useAction(() => importBooks({ packageId }), { confirms: { title: '提示', content: '确定导入？' } });
  const handleImportAllBooks = () => {
    Analytics.track('library_ToviBibl._batchimport_click');
    void importing.run();
  };
  return (
    <>
      <PagedList
        request={books}
        keyExtractor={({ isbn }, index) => `${isbn} ${index}`} // the volumes of a set have the same ISBN
        renderItem={renderBook}
        emptyDataText="暂时没有相关数据"
      />
      {books.data.length > 0 && (
        <BottomBar>
          {isComplete ? (
            <Text variant="p1" color="gray300" textAlign="center" style={styles.note}>
              本套餐已全部导入
            </Text>
          ) : (
            <Button size="large" title="批量导入" loading={importing.isBusy} onPress={handleImportAllBooks} />
          )}
        </BottomBar>
      )}
    </>
  );
}

const renderBook = ({ item }: { item: PackageBook }) => <ImportBookListItem item={item} />;

const styles = StyleSheet.create({
  note: { paddingVertical: px(12), borderRadius: px(24), overflow: 'hidden', backgroundColor: themeColors.gray50 },
});

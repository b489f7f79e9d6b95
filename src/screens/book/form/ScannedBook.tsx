import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { Loading } from '#/components/page/Loading';
import { useRequest } from '#/components/requests/useRequest';
import { Button, Empty, Text } from '#/kit';
import { bookInfoByIsbn, NOT_IN_LIBRARY, type PictureBook } from '#/screens/book/requests/books';
import { px } from '#/theme';
import { BookEditor } from './BookEditor';
import { blankBook, fieldsOf } from './bookFields';

/** The form for a scanned book, filled in as far as the book is known. If the request fails, the user fills it in by hand. */
export function ScannedBook({ isbn }: { isbn: string }) {
  const { data, hasFailed } = useRequest(bookInfoByIsbn, [isbn], { isUncached: true });
  // Only the first result counts: a later one must not change the form while the user types.
  const [found, setFound] = useState<PictureBook | 'unknown'>();
  if (!found && (data || hasFailed)) setFound(data ?? 'unknown');

  if (!found) return <Loading />;
  if (found === 'unknown') return <BookEditor initialFields={{ ...blankBook, isbn }} />;
  const isInLibrary = String(found.bookId) !== NOT_IN_LIBRARY;
  return isInLibrary || found.title ? (
    <BookEditor initialFields={fieldsOf(found)} isInLibrary={isInLibrary} />
  ) : (
    <NotFound isbn={isbn} />
  );
}

function NotFound({ isbn }: { isbn: string }) {
  const navigation = useNavigation<Navigation<'BookStack'>>();
  return (
    <Empty
      emptyText={
        <View style={styles.offer}>
          <Text variant="p1" color="gray300">
            没有找到此书信息
          </Text>
          <Button
            title="重新扫描"
            onPress={() => navigation.replace('BookScanScreen', { type: 'create', previousIsbn: isbn })}
            style={{ paddingHorizontal: px(28) }}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ offer: { alignItems: 'center', gap: px(20) } });

/*
 * Draws a child with a picture, a name and a count of books, for the plain lists and the ranking
 * alike. The optional props decide the variant: a status makes the row open that child's books,
 * and a place puts a badge before the picture.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { RankPlace } from '#/components/page/RankPlace';
import { Avatar, ListRow, Tag, Text } from '#/kit';
import type { ClassBorrowSummary } from '#/screens/book/requests/borrowing';
import { px } from '#/theme';

type Props = {
  student: ClassBorrowSummary;
  /** A tap opens the child's books with this status. */
  borrowStatus?: number;
  /** The place in the ranking, from 1. */
  place?: number;
};

/** A child with a number of books. */
export function StudentRow({ student, borrowStatus, place }: Props) {
  const { navigate } = useNavigation<Navigation<'BookStack'>>();
  const { studentId, studentName, avatar, studentStatus, borrowNum } = student;
  // Used only if a status was given. The check below compares with `undefined` because `ON_LOAN`
  // is 0: a plain truth test would leave the rows of current borrowers without a tap.
  const open = () => navigate('BookListByStudentScreen', { studentId, studentName, borrowStatus });
  return (
    <ListRow
      left={
        <View style={styles.person}>
          {place !== undefined && <RankPlace place={place} pictures="badges" />}
          <Avatar uri={avatar} fallback={commonImages.babyHeaderIcon} />
        </View>
      }
      title={
        <View style={styles.name}>
          <Text variant="h2" numberOfLines={1} style={{ flexShrink: 1 }}>
            {studentName}
          </Text>
          {studentStatus === 1 && <Tag text="已离园" kind="grey" />}
        </View>
      }
      value={`${borrowNum}本`}
      onPress={borrowStatus === undefined ? undefined : open}
    />
  );
}

/**
 * Shrinking lets a long name be cut to one line, which leaves room for the tag beside it.
 */
const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  name: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: px(8) },
});

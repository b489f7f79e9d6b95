import { StyleSheet, View } from 'react-native';
import { Tag, Text } from '#/kit';
import type { StudentArchive } from '#/screens/growthArchives/requests/archives';
import { px } from '#/theme';

type Props = {
  archive: StudentArchive;
  /** How many pages an album needs to be bound. */
  lowestPage: number;
};

/** The child's name, whether the album can be bound or has been ordered, and how many records staff and parents have added. */
export function StudentArchiveSummary({ archive, lowestPage }: Props) {
  const { studentName, status, totalPage } = archive;
  const [staffNum, parentNum] = [Number(archive.staffNum), Number(archive.parentNum)];
  const badge = status === 2 ? ordered : totalPage >= lowestPage && bound;
  return (
    <View style={styles.summary}>
      <View style={styles.line}>
        <Text variant="p1" numberOfLines={1} style={styles.name}>
          {studentName}
        </Text>
        <View>{badge && <Tag {...badge} />}</View>
      </View>
      <Text variant="p3" color="gray300" numberOfLines={1}>
        {staffNum + parentNum} 条内容　老师 {staffNum} 条　家长 {parentNum} 条
      </Text>
    </View>
  );
}

const ordered = { text: '已下单', color: '#4E78FF' };
const bound = { text: '已成册', color: '#FFA15C' };

const styles = StyleSheet.create({
  summary: { flex: 1, gap: px(4) },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  name: { flexShrink: 1 },
});

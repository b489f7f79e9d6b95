import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { RankPlace } from '#/components/page/RankPlace';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { Avatar, Text } from '#/kit';
import { type ClockinRank, familyTaskRank } from '#/screens/babyTask/requests/tasks';
import type { Id } from '#/services/serviceAddresses';
import { hairlineWidth, px, themeColors, unitWidth } from '#/theme';

/** The ranking of a class's children by their check-ins to a task, and the place of the parent's own child. */
export function ClassRankScreen({ route }: ScreenProps<'BabyTaskStack', { taskId: Id }>) {
  const { taskId = '' } = route.params ?? {};
  const rank = useRequest(familyTaskRank, [{ taskId }]);
  return (
    <Container>
      <PagedList
        request={rank}
        data={rank.data?.deptRank ?? []}
        emptyDataText="暂无数据"
        keyExtractor={(_, index) => String(index)}
        renderItem={renderRow}
        _ListHeaderComponent={rank.data && <Head rank={rank.data} />}
      />
    </Container>
  );
}

type Row = NonNullable<ClockinRank['deptRank']>[number];

function Head({ rank }: { rank: ClockinRank }) {
  const { avatar, studentName, studentRank, clockinTimes, gap } = rank;
  return (
    <>
      {Boolean(studentName) && (
        <View style={styles.own}>
          <Avatar uri={avatar} size={px(52)} />
          <View style={styles.texts}>
            <View style={styles.line}>
              <Text variant="h2" numberOfLines={1} style={styles.name}>
                {studentName}
              </Text>
              <Text variant="p2" color="accentText">
                当前排名 {studentRank}
              </Text>
            </View>
            <Text variant="p3" color="gray300">
              打卡次数:{clockinTimes}次{studentRank !== 1 && ` 距上一名还差${gap}次打卡`}
            </Text>
          </View>
        </View>
      )}
      <View style={[styles.row, styles.head]}>
        {['排名', '姓名', '打卡天数'].map((title) => (
          <Text key={title} variant="p3" color="gray400" style={styles.cell}>
            {title}
          </Text>
        ))}
      </View>
    </>
  );
}

const renderRow = ({ item }: { item: Row }) => <RankRow {...item} />;

function RankRow({ studentRank, studentName, clockinTimes }: Row) {
  return (
    <View style={[styles.row, styles.divided]}>
      <RankPlace place={studentRank} pictures="badges" style={styles.cell} />
      <Text variant="p1" numberOfLines={1} style={styles.cell}>
        {studentName}
      </Text>
      <Text variant="p2" color="gray400" style={styles.cell}>
        打卡{clockinTimes}天
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  own: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    margin: 30 * unitWidth,
    padding: px(16),
    borderRadius: px(12),
    backgroundColor: themeColors.primaryColor1A,
  },
  texts: { flex: 1, gap: px(4) },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  name: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: px(52), paddingHorizontal: 30 * unitWidth },
  head: { minHeight: px(40), backgroundColor: themeColors.gray50 },
  divided: { borderBottomWidth: hairlineWidth, borderColor: themeColors.gray100 },
  cell: { flex: 1, textAlign: 'center' },
});

import { StyleSheet, View } from 'react-native';
import { CirclePercentage } from '#/components/controls/CirclePercentage';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Empty, FlatList, ListRow, TabView } from '#/kit';
import { noticeStat } from '#/screens/notice/requests/statistics';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { percentage } from '#/utils/numbers';
import { groupsOf, type StatGroup, tabsOf } from './statistics';

/** `isSign` 1: the notice asks for signatures. */
type Params = { noticeId: Id; isSign: number };

/** How many have read and signed a notice, and in which groups. */
export function StatisticsScreen({ route, navigation }: ScreenProps<'NoticeStack', Params>) {
  const { noticeId = '', isSign = 0 } = route.params ?? {};
  const hasSignatures = isSign === 1;
  const counts = useRequest(noticeStat, [noticeId]);

  const open = (activeTab: string, { type, classId, name }: StatGroup) =>
    navigation.navigate('StatisticsUserScreen', {
      noticeId,
      isSign,
      activeTab,
      type,
      classId,
      ...(type === '2' ? { className: name } : { staffName: name }),
    });
  return (
    <Container backgroundColor={themeColors.background}>
      <Loaded request={counts}>
        {(answer) => (
          <>
            <View style={styles.rings}>
              {hasSignatures && (
                <CirclePercentage title="已签字" attendRate={percentage(answer.signNum, answer.totalNum)} />
              )}
              <CirclePercentage
                title="已读"
                attendRate={percentage(answer.readNum, answer.totalNum)}
                gradientColorArr={[themeColors.primary400, themeColors.primary200]}
              />
            </View>
            <TabView
              routes={tabsOf(answer, hasSignatures)}
              lazy={false}
              renderScene={({ key, part }) => (
                <StatisticsList groups={groupsOf(part)} onOpen={(group) => open(key, group)} />
              )}
            />
          </>
        )}
      </Loaded>
    </Container>
  );
}

type ListProps = { groups: StatGroup[]; onOpen: (group: StatGroup) => void };

function StatisticsList({ groups, onOpen }: ListProps) {
  return (
    <FlatList
      data={groups}
      keyExtractor={({ type, classId }) => `${type}-${classId}`}
      renderItem={({ item }) => <ListRow title={item.name} value={`${item.num} 人`} onPress={() => onOpen(item)} />}
      ListEmptyComponent={<Empty />}
      contentContainerStyle={{ flexGrow: 1 }}
    />
  );
}

const styles = StyleSheet.create({
  rings: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginBottom: px(8),
    paddingTop: px(16),
    backgroundColor: '#fff',
  },
});

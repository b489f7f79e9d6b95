import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { useClassName } from '#/components/school/useName';
import { Avatar, Empty, FlatList, ListRow, Picture, TabView } from '#/kit';
import { type NoticeStatUser, noticeStatUser } from '#/screens/notice/requests/statistics';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { parseTime } from '#/utils/dates';
import { tabsOf } from './statistics';

type Params = {
  noticeId: Id;
  isSign: number;
  /** "1" the staff, "2" the class of `classId`. */
  type: '1' | '2';
  classId: Id;
  className: string;
  staffName: string;
  /** The tab that is shown first. */
  activeTab: string;
};

/** Who of one group has read and signed a notice. */
export function StatisticsUserScreen({ route }: ScreenProps<'NoticeStack', Params>) {
  const { noticeId = '', isSign = 0, type = '1', classId, className, staffName, activeTab } = route.params ?? {};
  const people = useRequest(noticeStatUser, [{ noticeId, type, classId: classId ?? '0' }]);
  useTitle(useClassName(classId, className ?? staffName) ?? '统计');

  return (
    <Container backgroundColor={themeColors.background}>
      <Loaded request={people}>
        {(answer) => (
          <TabView
            routes={tabsOf(answer, isSign === 1)}
            initialTab={activeTab}
            renderScene={({ part }) => <StatisticsList people={part?.list ?? []} />}
          />
        )}
      </Loaded>
    </Container>
  );
}

function StatisticsList({ people }: { people: NoticeStatUser[] }) {
  return (
    <FlatList
      data={people}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <Person person={item} />}
      ListEmptyComponent={<Empty />}
      contentContainerStyle={{ flexGrow: 1 }}
    />
  );
}

function Person({ person: { avatar, userName, time, signUrl } }: { person: NoticeStatUser }) {
  return (
    <ListRow
      left={<Avatar uri={avatar} />}
      title={userName || '未知用户'}
      description={time ? `查看时间：${parseTime(time, '{y}-{m}-{d} {h}:{i}')}` : undefined}
      right={signUrl && <Picture uri={signUrl} width={px(90)} height={px(45)} fit="contain" label="签名" />}
    />
  );
}

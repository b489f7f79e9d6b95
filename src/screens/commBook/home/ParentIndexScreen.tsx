import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { commBookImages } from '#/assets/images/commBook';
import type { ScreenProps } from '#/components/navigation/routes';
import { Container } from '#/components/page/Container';
import { EdgeView } from '#/components/page/EdgeView';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { WaitForRequests } from '#/components/requests/WaitForRequests';
import { BackgroundPicture, Empty, NoticeBar, TabView, Text } from '#/kit';
import { type ChildPeriodEntry, getStudentsPeriodsList } from '#/screens/commBook/requests/periods';
import { TermRow } from '#/screens/commBook/TermRow';
import { useTerm } from '#/screens/commBook/useTerm';
import { Analytics } from '#/services/analytics/Analytics';
import { userStore } from '#/store/userStore';
import { px } from '#/theme';
import { pagesOf } from './pagesOf';
import { Shelves } from './Shelves';

/** The periods of a child in a term, as books on shelves. */
export function ParentIndexScreen({ navigation }: ScreenProps<'CommBookStack'>) {
  const term = useTerm();
  const periods = useRequest(getStudentsPeriodsList, [term.key], { when: term.isKnown });
  const studentId = userStore((user) => user.studentId);
  useEffect(() => Analytics.track('contactbook_view'), []);

  const open = ({ period_id: periodId, name: studentName, is_finish }: ChildPeriodEntry) => {
    const params = { periodId, studentId, studentName, initialPage: 1 };
    if (Number(is_finish) === 1) return navigation.navigate('CommentDetailScreen', params);
    Analytics.track('contactbook_fillin_click');
    navigation.navigate('CommentEditScreen', params);
  };
  const latest = periods.data?.find(({ is_last }) => Number(is_last) === 1);

  return (
    <Container>
      <WaitForRequests requests={[term.terms, periods]}>
        {latest && Number(latest.is_finish) === 0 && (
          <NoticeBar text="本期的在家表现还没有填写哦" action={{ text: '立即填写', onPress: () => open(latest) }} />
        )}
        <TermRow term={term} />
        <View style={{ flex: 1 }}>
          {term.isKnown ? (
            <Loaded request={periods}>
              {(all) => (all.length > 0 ? <Bookcase key={term.semesterId} periods={all} onOpen={open} /> : <Empty />)}
            </Loaded>
          ) : (
            <Loaded request={term.terms}>{() => <Empty />}</Loaded>
          )}
        </View>
      </WaitForRequests>
    </Container>
  );
}

type Props = { periods: ChildPeriodEntry[]; onOpen: (period: ChildPeriodEntry) => void };

/** Shows four books per page; a swipe turns the page. */
function Bookcase({ periods, onOpen }: Props) {
  const pages = pagesOf(periods);
  const [chosen, choose] = useState('0');
  const shown = Math.min(Number(chosen), pages.length - 1); // a period may have been deleted
  return (
    <EdgeView style={styles.wall}>
      <BackgroundPicture source={commBookImages.backgroud} resizeMode="cover" />
      <TabView
        routes={pages.map((_, index) => ({ key: String(index) }))}
        tab={String(shown)}
        onChange={choose}
        renderTabBar={() => null}
        renderScene={({ key }) => <Shelves periods={pages[Number(key)] ?? []} onOpen={onOpen} />}
      />
      <Text variant="p2" color="gray400" textAlign="center" style={styles.counter}>
        {shown + 1}/{pages.length}
      </Text>
    </EdgeView>
  );
}

const styles = StyleSheet.create({
  wall: { flex: 1 },
  counter: { paddingVertical: px(8) },
});

import { StyleSheet, View } from 'react-native';
import { walletImages } from '#/assets/images/wallet';
import type { ScreenProps } from '#/components/navigation/routes';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { CreateRow } from '#/components/page/CreateRow';
import { PagedList } from '#/components/requests/PagedList';
import { useRequest } from '#/components/requests/useRequest';
import { WaitForRequests } from '#/components/requests/WaitForRequests';
import { useClassName } from '#/components/school/useName';
import { NoticeBar, Text } from '#/kit';
import { type CommBookPeriod, getClassLastStatistics, getPeriodsList } from '#/screens/commBook/requests/periods';
import { TermRow } from '#/screens/commBook/TermRow';
import { useTerm } from '#/screens/commBook/useTerm';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { PeriodRow } from './PeriodRow';

/** The periods of a class in a term. */
export function CommBookListScreen({
  route,
  navigation,
}: ScreenProps<'CommBookStack', { classId: Id; className: string }>) {
  const { classId = 0 } = route.params ?? {};
  const className = useClassName(classId, route.params?.className);
  const term = useTerm();
  const periods = useRequest(getPeriodsList, [{ ...term.key, classId }], { when: term.isKnown });
  const latest = useRequest(getClassLastStatistics, [{ classId }]);
  useTitle(className && `${className}家园联系册`);
  useHeaderButton('使用说明', () => navigation.navigate('HelpScreen'), { icon: walletImages.qustIcon });

  const { finish_numb = 0, total_numb = 0, list = [] } = periods.data ?? {};
  const { period_id: periodId, name, un_review_numb = 0 } = latest.data ?? {};
  return (
    <Container backgroundColor={themeColors.gray50}>
      <WaitForRequests requests={[latest]}>
        {un_review_numb > 0 && (
          <NoticeBar
            text={`本期还有${un_review_numb}位学生的在园表现未点评`}
            action={{
              text: '立即点评',
              onPress: () => navigation.navigate('CommBookDetailScreen', { name, periodId }),
            }}
          />
        )}
        <TermRow term={term}>
          {periods.data && (
            <Text variant="p3" color="gray400" style={styles.counts}>
              在园表现设置 <Text color="accentText">{finish_numb}期</Text>/{total_numb}期
            </Text>
          )}
        </TermRow>
        <View style={styles.create}>
          <CreateRow title="新建一期" onPress={() => navigation.navigate('AddCommBookScreen', { classId })} />
        </View>
        <PagedList
          request={term.isKnown ? periods : term.terms}
          data={list}
          keyExtractor={({ period_id }) => String(period_id)}
          renderItem={renderPeriod}
          contentContainerStyle={styles.list}
        />
      </WaitForRequests>
    </Container>
  );
}

const renderPeriod = ({ item, index }: { item: CommBookPeriod; index: number }) => (
  <PeriodRow period={item} place={index + 1} />
);

const styles = StyleSheet.create({
  counts: { flexGrow: 1, textAlign: 'right' },
  create: { paddingBottom: px(12) },
  list: { flexGrow: 1, paddingHorizontal: px(12), paddingBottom: px(40) },
});

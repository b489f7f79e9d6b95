import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Empty } from '#/kit';
import { getColumns } from '#/screens/discover/requests';
import { useHostTab } from '#/screens/discover/useHostTab';
import type { Opening } from '#/screens/discover/useOpenPage';
import { Analytics } from '#/services/analytics/Analytics';
import { reportUMeng } from '#/services/host';
import { userStore } from '#/store/userStore';
import { isTeacher } from '#/utils/build';
import { COLUMN_VIEW, Columns } from './Columns';
import { FirstVisit } from './FirstVisit';
import { GradeChoice } from './GradeChoice';
import { TabBarCustom } from './TabBarCustom';

/** The home of the feed, which the host shows with its own tab bar. */
export function IndexScreen({ route }: ScreenProps<'DiscoverStack', Opening>) {
  const { pageSource, coinEnabled } = route.params ?? {};
  const columns = useRequest(getColumns, []);
  const appType = userStore((user) => user.appType);
  // Audit accounts see no ads, and the recommended contents include ads.
  const seesRecommended = userStore((user) => !user.isAuditAccount) && columns.data?.hasRecommended;

  useHostTab(true);
  useEffect(() => Analytics.trackTimerStart(COLUMN_VIEW), []);
  useEffect(() => reportUMeng(appType === 1 ? 'campusClouddisk_file_uncollect' : 'found_open'), [appType]);

  const homeProps = { coinEnabled: coinEnabled === '1', hasBackButton: pageSource === 'flowerTaskPage' };
  const tabs = [
    ...(seesRecommended ? [{ key: 'key0', title: '推荐', id: 0, isLandscape: 0 }] : []),
    ...(columns.data?.list ?? []).map(({ navId, title, isLandscape }) => ({
      key: `key${navId}`,
      title,
      id: navId,
      isLandscape,
    })),
  ];
  return (
    <View style={styles.page}>
      {tabs.length > 0 ? (
        <Columns tabs={tabs} {...homeProps} />
      ) : (
        <>
          <TabBarCustom routes={[]} indexTab={0} onPressTab={() => {}} {...homeProps} />
          <Loaded request={columns}>{() => <Empty />}</Loaded>
        </>
      )}
      {isTeacher ? <GradeChoice /> : <FirstVisit />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

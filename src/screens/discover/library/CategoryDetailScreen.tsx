import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { useTitle } from '#/components/navigation/useTitle';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRequest } from '#/components/requests/useRequest';
import { Empty, Gradient, Text } from '#/kit';
import { ColumnStrip } from '#/screens/discover/ColumnStrip';
import { ColumnItem } from '#/screens/discover/feed/ColumnItem';
import { FeedTabs } from '#/screens/discover/feed/FeedTabs';
import { getColumns, type NavColumn } from '#/screens/discover/requests';
import type { Opening } from '#/screens/discover/useOpenPage';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors, unitWidth } from '#/theme';
import { SearchLine } from './SearchLine';

export type CategoryParams = Opening & {
  /** The parent column. Its child columns are shown, beginning with the one at `navIndex`. */
  navId: Id;
  navIndex: number | string;
  title: string;
  /** The child columns; loaded if missing. */
  childTabsData: NavColumn[];
};

/** Columns of the library as tabs, with contents for all grades. */
export function CategoryDetailScreen({ route }: ScreenProps<'DiscoverStack', CategoryParams>) {
  const { navId = '', navIndex = 0, title, childTabsData, coinEnabled } = route.params ?? {};
  useTitle(title);
  const hasColumns = childTabsData !== undefined;
  const request = useRequest(getColumns, [{ pid: navId }], { when: !hasColumns });
  const tabsProps = { coinEnabled: coinEnabled === '1', firstIndex: Number(navIndex) || 0 };
  return (
    <Container>
      <SearchLine coinEnabled={tabsProps.coinEnabled} />
      {hasColumns ? (
        <Tabs columns={childTabsData} {...tabsProps} />
      ) : (
        <Loaded request={request}>{({ list }) => <Tabs columns={list} {...tabsProps} />}</Loaded>
      )}
    </Container>
  );
}

type TabsProps = { columns: readonly NavColumn[]; firstIndex: number; coinEnabled: boolean };

function Tabs({ columns, firstIndex, coinEnabled }: TabsProps) {
  const [index, setIndex] = useState(columns[firstIndex] ? firstIndex : 0);
  const tabs = columns.map((column) => ({ ...column, key: String(column.navId) }));
  if (tabs.length === 0) return <Empty />;
  return (
    <FeedTabs
      tabs={tabs}
      index={index}
      onChange={(key) => setIndex(tabs.findIndex((tab) => tab.key === key))}
      bar={
        <View style={styles.bar}>
          <ColumnStrip
            titles={tabs.map(({ title }) => title)}
            index={index}
            onPressTab={setIndex}
            renderTitle={(title) => <Text fontSize={px(16)}>{title}</Text>}
            line={<Gradient direction="right" colors={[themeColors.primary400, themeColors.primary200]} />}
            style={tabs.length > 1 && styles.spread}
          />
        </View>
      }
      renderColumn={({ navId, title }) => (
        <ColumnItem navId={navId} navName={title} coinEnabled={coinEnabled} showAll />
      )}
    />
  );
}

const styles = StyleSheet.create({
  bar: { height: px(44), marginHorizontal: 32 * unitWidth },
  spread: { justifyContent: 'space-around' },
});

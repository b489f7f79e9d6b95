import { useEffect, useState } from 'react';
import { TabView } from '#/kit';
import { ColumnItem } from '#/screens/discover/feed/ColumnItem';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { isTeacher } from '#/utils/build';
import { HorizontalColumnItem } from './HorizontalColumnItem';
import { TabBarCustom } from './TabBarCustom';

export type ColumnTab = { key: string; title: string; id: Id; isLandscape?: number };

type Props = { tabs: readonly ColumnTab[]; coinEnabled: boolean; hasWayBack: boolean };

const VIEW = isTeacher ? 'resource_XPage_view' : 'Find_Xpage_view';

/** The columns side by side. Those further than two away are given up, with all that they have loaded. */
export function Columns({ tabs, ...look }: Props) {
  const { coinEnabled } = look;
  const [chosen, setChosen] = useState<string>();
  const index = Math.max(
    tabs.findIndex(({ key }) => key === chosen),
    0,
  );
  useEffect(() => Analytics.trackTimerStart(VIEW), []);
  const change = (key?: string) => {
    if (!key || key === tabs[index]?.key) return;
    setChosen(key);
    Analytics.trackTimerEnd(VIEW, { Content_type: tabs[index]?.title });
    Analytics.trackTimerStart(VIEW);
  };
  return (
    <TabView
      routes={tabs}
      tab={tabs[index]?.key}
      onChange={change}
      animationEnabled={false}
      renderTabBar={() => (
        <TabBarCustom routes={tabs} indexTab={index} onPressTab={(place) => change(tabs[place]?.key)} {...look} />
      )}
      renderScene={(tab) => {
        if (Math.abs(tabs.indexOf(tab) - index) > 2) return null;
        const Column = tab.isLandscape === 1 ? HorizontalColumnItem : ColumnItem;
        return <Column navId={tab.id} navName={tab.title} coinEnabled={coinEnabled} />;
      }}
    />
  );
}

import type { ReactElement, ReactNode } from 'react';
import { TabView } from '#/kit';

type Props<Tab> = {
  tabs: readonly Tab[];
  index: number;
  onChange: (key: string) => void;
  bar: ReactElement;
  renderColumn: (tab: Tab) => ReactNode;
};

/** Columns as tabs. A column more than two tabs away is unmounted, because each holds a long list. */
export const FeedTabs = <Tab extends { key: string; title: string }>({
  tabs,
  index,
  onChange,
  bar,
  renderColumn,
}: Props<Tab>) => (
  <TabView
    routes={tabs}
    tab={tabs[index]?.key}
    onChange={onChange}
    animationEnabled={false}
    renderTabBar={() => bar}
    renderScene={(tab) => (Math.abs(tabs.indexOf(tab) - index) > 2 ? null : renderColumn(tab))}
  />
);

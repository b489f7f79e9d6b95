import type { ComponentProps, ReactNode } from 'react';
import { TabBarCustom } from '#/components/controls/TabBarCustom/scrollable';
import { Empty, TabView } from '#/kit';
import type { Id } from '#/services/serviceAddresses';

export type CategoryTabsProps = {
  categories: readonly { cateId: Id; cateName: string }[];
  renderTabBar?: ComponentProps<typeof TabView<{ key: string; title: string }>>['renderTabBar'];
  /** The page of one category, built when its tab is first shown. */
  children: (cateId: Id) => ReactNode;
};

/** The categories of a library, one page each. */
export function CategoryTabs({ categories, children, renderTabBar }: CategoryTabsProps) {
  if (categories.length === 0) return <Empty />;
  return (
    <TabView
      routes={categories.map(({ cateId, cateName }) => ({ key: String(cateId), title: cateName }))}
      swipeEnabled={false}
      renderTabBar={renderTabBar ?? ((props) => <TabBarCustom {...props} scrollEnabled />)}
      renderScene={({ key }) => children(key)}
    />
  );
}

import type { ReactNode } from 'react';
import { TabBarCustom } from '#/components/controls/TabBarCustom/plain';
import { TabView } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';

const routes = [
  { key: 'meals', title: '今日食谱' },
  { key: 'nutrition', title: '营养分析' },
];

/** Two tabs: a day's meals, and their nutrition. */
export const DayTabs = ({ meals, nutrition }: { meals: ReactNode; nutrition: ReactNode }) => (
  <TabView
    routes={routes}
    lazy={false}
    renderTabBar={(props) => <TabBarCustom {...props} />}
    renderScene={({ key }) => (key === 'meals' ? meals : nutrition)}
    onChange={(key) => key === 'nutrition' && Analytics.track('recipe_nutrition_view')}
  />
);

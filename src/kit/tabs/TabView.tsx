import { type ComponentProps, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TabView as Pager, type Route } from 'react-native-tab-view';
import { wantsLessMotion } from '#/kit/lessMotion';
import { deviceWidth } from '#/theme';
import { TabBar } from './TabBar';

type PagerProps<Tab extends Route> = ComponentProps<typeof Pager<Tab>>;

type Props<Tab extends Route> = Pick<
  PagerProps<Tab>,
  'renderTabBar' | 'swipeEnabled' | 'animationEnabled' | 'style'
> & {
  /** They may change at any time: titles with counts, or a tab that comes with a permission. */
  routes: readonly Tab[];
  renderScene: (route: Tab) => ReactNode;
  /** The key of the tab that is shown first. */
  initialTab?: string;
  /** The key of the current tab, where its owner holds it; `onChange` then has to follow. */
  tab?: string;
  onChange?: (key: string) => void;
  /** A page is built when it is first shown, and kept; `false` builds all of them at once. */
  lazy?: boolean;
};

/** Pages side by side under their titles. */
export function TabView<Tab extends Route>({
  routes,
  renderScene,
  initialTab,
  tab,
  onChange,
  lazy = true,
  renderTabBar = (props) => <TabBar {...props} />,
  animationEnabled = true,
  style,
  ...pager
}: Props<Tab>) {
  // A page cuts off what reaches out of it, such as the white of its bottom bar: so it goes on to the screen's edge itself,
  // below whatever stands under the tabs.
  const { bottom } = useSafeAreaInsets();
  const [shown, setShown] = useState(initialTab);
  // Kept by its key, so that a tab which comes or goes before it doesn't turn the page.
  const index = Math.max(
    routes.findIndex(({ key }) => key === (tab ?? shown)),
    0,
  );
  const change = (next: number) => {
    const key = routes[next]?.key;
    if (key === undefined) return;
    setShown(key);
    onChange?.(key);
  };
  return (
    <Pager
      {...pager}
      lazy={lazy}
      animationEnabled={animationEnabled && !wantsLessMotion}
      navigationState={{ index, routes: [...routes] }}
      renderScene={({ route }) => <View style={{ flex: 1, marginBottom: bottom }}>{renderScene(route)}</View>}
      onIndexChange={change}
      renderTabBar={renderTabBar}
      initialLayout={{ width: deviceWidth }}
      style={[{ marginBottom: -bottom }, style]}
    />
  );
}

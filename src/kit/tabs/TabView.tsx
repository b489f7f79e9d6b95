import { type ComponentProps, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TabView as Pager, type Route } from 'react-native-tab-view';
import { prefersReducedMotion } from '#/kit/reducedMotion';
import { deviceWidth } from '#/theme';
import { TabBar } from './TabBar';

type PagerProps<Tab extends Route> = ComponentProps<typeof Pager<Tab>>;

type Props<Tab extends Route> = Pick<
  PagerProps<Tab>,
  'renderTabBar' | 'swipeEnabled' | 'animationEnabled' | 'style'
> & {
  /** May change at any time: titles with counts, or a tab that depends on a permission. */
  routes: readonly Tab[];
  renderScene: (route: Tab) => ReactNode;
  /** The key of the tab that is shown first. */
  initialTab?: string;
  /** The key of the current tab, if the parent holds it. `onChange` then has to update it. */
  tab?: string;
  onChange?: (key: string) => void;
  /** Mounts a page when it is first shown, and keeps it; `false` mounts all pages at once. */
  lazy?: boolean;
};

/** Pages side by side, with a bar of titles above. */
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
  // The pager clips what reaches out of a page, such as the white background of its bottom bar. So the pager extends to the
  // screen's edge, behind anything that stands under the tabs.
  const { bottom } = useSafeAreaInsets();
  const [shown, setShown] = useState(initialTab);
  // Held by its key, so that the page stays the same when a tab before it appears or disappears.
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
      animationEnabled={animationEnabled && !prefersReducedMotion}
      navigationState={{ index, routes: [...routes] }}
      renderScene={({ route }) => <View style={{ flex: 1, marginBottom: bottom }}>{renderScene(route)}</View>}
      onIndexChange={change}
      renderTabBar={renderTabBar}
      initialLayout={{ width: deviceWidth }}
      style={[{ marginBottom: -bottom }, style]}
    />
  );
}

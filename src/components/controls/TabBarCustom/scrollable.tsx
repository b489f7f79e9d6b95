import type { Route, TabBarProps } from 'react-native-tab-view';
import { TabBar, Text } from '#/kit';

const TAB_WIDTH = 80;
/**
 * Workaround: react-native-tab-view scrolls to the tab that is open at first only if the bar's size changes after the first
 * render. Remove it when it also does so for a bar that gets its `layout`.
 */
const unmeasured = { width: 0, height: 0 };

/** Tabs of one fixed width; with `scrollEnabled` those that don't fit scroll sideways. */
export function TabBarCustom<Tab extends Route>(props: TabBarProps<Tab>) {
  const freeWidth = props.layout.width - TAB_WIDTH * props.navigationState.routes.length;
  return (
    <TabBar
      {...props}
      layout={unmeasured}
      style={{ height: 36, borderBottomColor: '#EFEFEF' }}
      contentContainerStyle={{ paddingStart: Math.max(freeWidth / 2, 0) }}
      tabStyle={{ width: TAB_WIDTH, minHeight: 0, padding: 0, paddingVertical: 6 }}
      indicatorStyle={{ width: 24 }}
      label={({ labelText, color }) => (
        <Text numberOfLines={1} style={{ color }}>
          {labelText}
        </Text>
      )}
    />
  );
}

import type { Route, TabBarProps } from 'react-native-tab-view';
import { TabBar } from '#/kit';
import { themeColors } from '#/theme';

type Props<Tab extends Route> = TabBarProps<Tab> & {
  /** The routes of the navigation state, which are the ones that are drawn. */
  routes?: readonly Tab[];
  indicatorColor?: string;
  labelStyle?: { fontSize?: number };
};

/** Tabs of equal width, with a short line under the current one: what a `TabView` has by itself, in another colour or size. */
export function TabBarCustom<Tab extends Route>({
  indicatorColor = themeColors.primaryColor,
  labelStyle,
  ...props
}: Props<Tab>) {
  return (
    <TabBar
      {...props}
      style={undefined}
      indicatorStyle={{ backgroundColor: indicatorColor }}
      labelStyle={{ textTransform: 'capitalize', ...(labelStyle?.fontSize && { fontSize: labelStyle.fontSize }) }}
    />
  );
}

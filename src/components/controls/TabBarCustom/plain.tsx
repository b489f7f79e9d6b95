import type { Route, TabBarProps } from 'react-native-tab-view';
import { TabBar } from '#/kit';
import { themeColors } from '#/theme';

type Props<Tab extends Route> = TabBarProps<Tab> & {
  /** Has no effect: the tabs are the routes of `navigationState`. */
  routes?: readonly Tab[];
  indicatorColor?: string;
  labelStyle?: { fontSize?: number };
};

/** The default tab bar of a `TabView` in another colour or font size: equal widths, a short line under the current tab. */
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

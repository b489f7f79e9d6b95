import type { ComponentProps } from 'react';
import type { TextStyle, ViewStyle } from 'react-native';
import { TabBar as Bar, type Route, TabBarItem, type TabBarProps, type TabDescriptor } from 'react-native-tab-view';
import { wrapOnPress } from '#/kit/Pressable';
import { Text } from '#/kit/Text';
import { hairlineWidth, themeColors, unitWidth } from '#/theme';

type Props<Tab extends Route> = TabBarProps<Tab> & {
  indicatorStyle?: ViewStyle;
  labelStyle?: TextStyle;
  /** Renders a title, instead of the default text. */
  label?: TabDescriptor<Tab>['label'];
};

/** Titles of equal width, the current one black and the others grey, and a short rounded line that moves with the pages. */
export function TabBar<Tab extends Route>({
  style,
  tabStyle,
  indicatorStyle,
  labelStyle,
  label = renderTitle,
  ...props
}: Props<Tab>) {
  return (
    <Bar
      {...props}
      pressColor="transparent"
      activeColor="#000"
      inactiveColor={themeColors.gray300}
      style={[
        { elevation: 0, boxShadow: 'none', backgroundColor: '#fff' },
        { borderBottomWidth: hairlineWidth, borderBottomColor: '#f9f9f9' },
        style,
      ]}
      // Titles with counts need the room.
      tabStyle={[{ paddingHorizontal: 0 }, tabStyle]}
      indicatorStyle={[
        { height: 4, borderRadius: 2, marginHorizontal: 'auto' },
        { width: 45 * unitWidth, backgroundColor: themeColors.primaryColor },
        indicatorStyle,
      ]}
      // Workaround: react-native-tab-view puts the line of a single tab at the bar's edge. Remove it when it centres that line, too.
      {...(props.navigationState.routes.length === 1 && { renderIndicator: () => null })}
      renderTabBarItem={({ key, ...item }) => (
        <Item key={key} {...item} label={label} labelStyle={[{ fontSize: 28 * unitWidth }, labelStyle]} />
      )}
    />
  );
}

const renderTitle: TabDescriptor<Route>['label'] = ({ labelText, color, style }) => (
  <Text fontWeight="500" numberOfLines={1} adjustsFontSizeToFit style={[{ margin: 4 }, style, { color }]}>
    {labelText}
  </Text>
);

/** The tab view has pressables of its own: their presses are wrapped as those of the kit's `Pressable`. */
function Item<Tab extends Route>(props: ComponentProps<typeof TabBarItem<Tab>>) {
  const press = wrapOnPress(() => props.onPress()) as () => void; // gets the event, too, although the tab view's type doesn't say so
  // A long press counts as a tap. Otherwise the tap of a resting thumb would be lost, and one that a busy phone reports late.
  return <TabBarItem {...props} onPress={press} onLongPress={press} />;
}

import {
  createNavigatorFactory,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigation,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { type ComponentType, type ReactNode, useLayoutEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { Prefetch } from '#/components/requests/useRequest';
import { type Parsing, parseValues } from '#/utils/links';
import type { Screen, ScreenRoute } from './featureStack';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';
import { TabsBar } from './TabsBar';
import { noHeaderRight } from './useHeaderRight';

type Tab<Params = object> = Parsing<NoInfer<Params>> &
  Pick<Screen<Params>, 'screen' | 'prefetch'> & {
    label: string;
    /** The title in the header; the label by default. */
    title?: string;
    /** `size` wide and high. */
    icon: (state: { isFocused: boolean; size: number }) => ReactNode;
    /** For a tab that needs a permission or a role. Called on each render of the tabs. */
    isShown?: () => boolean;
  };

type Table<Params = Record<string, object>> = {
  /** The tab that opens if the link names none. If it isn't shown, the first visible tab opens. */
  first?: keyof NoInfer<Params>;
  tabs: { [Name in keyof Params]: Tab<Params[Name]> };
};

type HomeProps<Params = object> = { route: ScreenRoute<HomeParams<Params>> };

/** The tab to open, with its parameters. */
export type HomeParams<Params> = { screen: keyof Params; params: Partial<Params[keyof Params]> };

/**
 * Makes the home of a feature from its table of tabs: a screen for a `featureStack`, whose header belongs to the current tab. A
 * tab mounts when it is first opened, and stays mounted. Going back leaves the home, whichever tabs were open.
 */
export function featureTabs<Params extends object>(typed: Table<Params>) {
  const table = typed as Table;
  return Object.assign((props: HomeProps<Params>) => <FeatureTabs {...(props as HomeProps)} {...table} />, {
    tabs: typed.tabs,
    /** For `prefetch` in the stack's table: sends the first request of the tab that a link opens. */
    prefetch:
      (params: object): Prefetch =>
      async (...page) => {
        const { initialRoute = '' } = params as { initialRoute?: string };
        const tab = table.tabs[initialRoute] ?? table.tabs[table.first ?? ''];
        const answer = tab?.prefetch?.(parseValues({ ...params }, tab.parse))(...page);
        tab?.screen(); // its file is evaluated meanwhile
        await answer;
      },
  });
}

function FeatureTabs({ route, first = '', tabs }: HomeProps & Table) {
  const shown = Object.keys(tabs).filter((name) => tabs[name]?.isShown?.() ?? true);
  const { initialRoute = '' } = (route.params ?? {}) as { initialRoute?: string };
  const requested = initialRoute || first;
  const opening = shown.includes(requested) ? requested : shown[0];
  return (
    <Tabs.Navigator initialRouteName={opening} tabs={tabs}>
      {shown.map((name) => (
        <Tabs.Screen
          key={name}
          name={name}
          getComponent={tabs[name]?.screen as () => ComponentType<object>}
          initialParams={parseValues({ ...route.params }, tabs[name]?.parse)}
          options={{ title: tabs[name]?.title ?? tabs[name]?.label }}
        />
      ))}
    </Tabs.Navigator>
  );
}

type NavigatorProps = { tabs: Table['tabs']; initialRouteName?: string; children: ReactNode };

function TabsNavigator({ tabs, initialRouteName, children }: NavigatorProps) {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    StackNavigationOptions,
    Record<string, { data: undefined }>
  >(TabRouter, {
    initialRouteName,
    backBehavior: 'none',
    screenLayout: ({ children: screen }) => <ScreenErrorBoundary>{screen}</ScreenErrorBoundary>,
    children,
  });

  const current = state.routes[state.index]?.key ?? '';
  const [opened, setOpened] = useState<readonly string[]>([current]);
  if (!opened.includes(current)) setOpened([...opened, current]);

  const home = useNavigation();
  const options = descriptors[current]?.options;
  useLayoutEffect(() => home.setOptions({ ...plainHeader, ...options }), [home, options]);

  return render(
    <View style={styles.fill}>
      <View style={styles.fill}>
        {state.routes.map(({ key }) => {
          const isFocused = key === current;
          if (!isFocused && !opened.includes(key)) return null;
          return (
            <View key={key} aria-hidden={!isFocused} style={[StyleSheet.absoluteFill, !isFocused && styles.hidden]}>
              {descriptors[key]?.render()}
            </View>
          );
        })}
      </View>
      <TabsBar
        tabs={state.routes.map(({ name }) => ({ name, ...(tabs[name] as Tab) }))}
        current={state.routes[state.index]?.name}
        onPress={(name) => {
          navigation.emit({ type: 'tabPress', target: state.routes.find((route) => route.name === name)?.key });
          navigation.navigate(name, undefined, { merge: true }); // `merge` keeps the parameters that the tab already has
        }}
      />
    </View>,
  );
}

const Tabs = createNavigatorFactory(TabsNavigator)();

/** Resets the header: what one tab has put there must not stay when another one opens. */
const plainHeader = { headerTitle: undefined, ...noHeaderRight };

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Not `display: 'none'`, or lists would lose their place. `visibility` keeps a browser's Tab key out of hidden tabs.
  hidden: { opacity: 0, visibility: 'hidden', pointerEvents: 'none' } as ViewStyle,
});

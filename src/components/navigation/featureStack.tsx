import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { QueryClient } from '@tanstack/react-query';
import { type ComponentType, type ReactNode, useContext, useEffect, useState } from 'react';
import { OpenScreen } from '#/components/page/OpenScreen';
import type { Prefetch } from '#/components/requests/useRequest';
import type { Sender } from '#/components/requests/useSender';
import { MessagePlace, type ToastPosition } from '#/kit';
import { lightTheme, themeColors } from '#/theme';
import { type DeepLinkParams, type Parsing, parseValues } from '#/utils/links';
import { DeepLinkContext } from './DeepLinkContext';
import { HeadLeft } from './HeadLeft';
import { coverArrivals, pageMotion } from './pageMotion';
import { ScreenErrorBoundary } from './ScreenErrorBoundary';
import { noHeaderRight } from './useHeaderRight';

/** The route of a screen. `Params` are the parameters that it accepts, all of them optional. */
export type ScreenRoute<Params> = { key: string; name: string; params?: Partial<Params> };

/**
 * What a link may do. By default it opens the screen and passes it values, which `parse` converts. "bare": it opens the screen
 * without values. "never": only other screens open this one, and a link that names it opens the stack's first screen.
 */
type ByLink<Params> = { byLink: 'bare' | 'never'; parse?: undefined } | ({ byLink?: undefined } & Parsing<Params>);

export type Screen<Params = object> = ByLink<NoInfer<Params>> & {
  /**
   * A function, so that the screen's file is evaluated only when the screen opens. The component's return type is void:
   * otherwise the type of a table would depend on what its screens render, and they refer to the tables again.
   */
  screen: () => (props: { route: ScreenRoute<Params>; navigation: never }) => void;
  /**
   * The screen's first request: `({ noticeId = '' }) => prefetchRequest(noticeDetail, [noticeId])`. A link sends it before the screen
   * has rendered. For screens that hosts open often.
   */
  prefetch?: (params: Partial<NoInfer<Params>>) => Prefetch;
  title?: string;
  options?: StackNavigationOptions;
  /**
   * The screen never shows anyone's name, face, health, money or signature, for any user and with any data: crash reports may
   * contain a picture of it. If in doubt, leave it out.
   */
  isPublic?: boolean;
};

/** `Params` holds the parameters of each screen by its name. */
type Table<Params = Record<string, object>> = {
  /** The first screen when the link names none; an unknown name opens the first screen of the table. */
  first?: keyof NoInfer<Params>;
  /** The title of screens without one of their own. */
  title?: string;
  screens: { [Name in keyof Params]: Screen<Params[Name]> };
  /** The deep link's parameters that every screen of the stack needs; all others reach the first screen only. */
  linkParams?: readonly string[];
  /** Where the toasts of its screens appear; the middle by default. */
  messages?: ToastPosition;
  options?: StackNavigationOptions;
};

type Layout = { route: { name: string }; options: StackNavigationOptions; children: ReactNode };
/** A deep link opens the stack with its parameters in `link`; another screen opens it with the `screen` to show. */
type StackProps = { route: { params?: { link?: DeepLinkParams; screen?: string } } };

/** The navigator of a feature, with its table. */
export type FeatureStack<Params = object> = ((props: StackProps) => ReactNode) &
  Pick<Table<Params>, 'screens'> & {
    /** Sends the first request of the screen that a link opens, and evaluates the screen's file meanwhile. */
    prepare: (link: DeepLinkParams, cache: QueryClient, sender: Sender) => Promise<void>;
  };

type Navigator = ReturnType<typeof createStackNavigator>;

/** Makes the navigator of a feature from its table of screens. */
export function featureStack<Params extends object>(typed: Table<Params>): FeatureStack<Params> {
  const Stack = createStackNavigator();
  const table = typed as Table;
  return Object.assign((props: StackProps) => <FeatureStack {...props} table={table} Stack={Stack} />, {
    screens: typed.screens,
    async prepare(link: DeepLinkParams, cache: QueryClient, sender: Sender) {
      const entry = table.screens[openingOf(table, link)];
      const ask = entry?.prefetch?.(valuesFor(entry, link));
      const answer = ask?.(cache, sender);
      entry?.screen();
      await answer;
    },
  });
}

/** The screen that a link opens. */
function openingOf({ first = '', screens }: Table, { screen, initialRoute }: DeepLinkParams) {
  const openable = Object.keys(screens).filter((name) => screens[name]?.byLink !== 'never');
  const requested = screen || initialRoute || first;
  return (openable.includes(requested) ? requested : openable[0]) ?? '';
}

/** The parameters that a link passes to the screen that it opens. */
function valuesFor(entry: Screen | undefined, { screen, params, ...values }: DeepLinkParams) {
  return entry?.byLink ? {} : parseValues(values, entry?.parse);
}

function FeatureStack({ route, table, Stack }: StackProps & { table: Table; Stack: Navigator }) {
  const { title, screens, linkParams, messages = 'middle', options } = table;
  const rootLink = useContext(DeepLinkContext);
  const { link = {}, screen = '' } = route.params ?? {};
  const [opening] = useState(() => (screens[screen] ? screen : openingOf(table, link)));
  const shared = (name: string) => parseValues(pick(rootLink, linkParams), screens[name]?.parse);
  // The library gives `initialParams` to every instance of a screen, but the link's values are only for the first one. So they
  // are deleted from the object once that has mounted; a new `initialParams` object would re-render the whole stack.
  const [openingParams] = useState<Record<string, unknown>>(() => ({
    ...shared(opening),
    ...valuesFor(screens[opening], link),
  }));
  useEffect(() => {
    for (const name of Object.keys(openingParams)) if (!linkParams?.includes(name)) delete openingParams[name];
  }, [openingParams, linkParams]);

  return (
    <Stack.Navigator
      initialRouteName={opening}
      layout={coverArrivals}
      screenOptions={{ ...pageMotion, ...header, title, ...options }}
      screenLayout={({ route: { name }, options, children }: Layout) => (
        <MessagePlace value={messages}>
          <OpenScreen isPublic={screens[name]?.isPublic ?? false} />
          <ScreenErrorBoundary hasHeader={options.headerShown}>{children}</ScreenErrorBoundary>
        </MessagePlace>
      )}
    >
      {Object.entries(screens).map(([name, entry]) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={entry.screen as () => ComponentType<object>}
          initialParams={name === opening ? openingParams : shared(name)}
          options={{ ...(entry.title !== undefined && { title: entry.title }), ...entry.options }}
        />
      ))}
    </Stack.Navigator>
  );
}

/** The same text size as in the header's buttons: otherwise they and the title wouldn't be aligned. */
export function headerTitleStyle(color: string) {
  return { color, ...lightTheme.textVariants.p0, fontFamily: 'System' };
}

const header: StackNavigationOptions = {
  headerTitleAlign: 'center',
  headerTitleStyle: headerTitleStyle(themeColors.gray500),
  headerTitleAllowFontScaling: false, // it has no room to grow
  headerShadowVisible: false,
  headerLeft: () => <HeadLeft />,
  // A long title shrinks, so that the buttons beside it keep their room.
  headerTitleContainerStyle: { flexShrink: 1, marginHorizontal: 4 },
  ...noHeaderRight,
  cardStyle: { flex: 1, backgroundColor: '#fff' },
};

function pick(params: Record<string, unknown>, names: readonly string[] = []) {
  return Object.fromEntries(names.filter((name) => name in params).map((name) => [name, params[name]]));
}

import type { StackNavigationProp } from '@react-navigation/stack';
import type { stacks } from '#/app/stacks';
import type { FeatureStack, ScreenRoute } from './featureStack';
import type { HomeParams } from './featureTabs';

// Types that check navigation. They are read from the stacks' tables: a call can only name the screens in these tables, with
// the parameters in a screen's props.

/** The props of a screen. `Params` are the parameters that it accepts, all of them optional. */
export type ScreenProps<Stack extends StackName, Params extends object = object> = {
  route: ScreenRoute<Params>;
  navigation: Navigation<Stack>;
};

/** Goes to the screens of the same stack. Other components get it by `useNavigation<Navigation<'NoticeStack'>>()`. */
export type Navigation<Stack extends StackName> = Omit<StackNavigationProp<Routes>, keyof Ways<Stack>> & Ways<Stack>;

type Ways<Stack extends StackName> = {
  /** With `pop`, goes back to the screen if it is already open. */
  navigate: Go<Stack, { pop?: boolean }>;
  push: Go<Stack>;
  replace: Go<Stack>;
  popTo: Go<Stack>;
  reset: (state: { index: number; routes: { name: ScreenName<Stack> }[] }) => void;
};

/** What `navigate` and `push` open in another stack. */
export type Target<Stack extends StackName> = {
  [Screen in ScreenName<Stack>]: { screen: Screen; params?: ParamsOf<Stack, Screen> };
}[ScreenName<Stack>];

export type StackName = keyof Stacks;
export type ScreenName<Stack extends StackName> = keyof Stacks[Stack] & string;
export type ParamsOf<
  Stack extends StackName,
  Screen extends keyof Stacks[Stack],
> = keyof Stacks[Stack][Screen] extends never ? undefined : Partial<Stacks[Stack][Screen]>;

/** What a link can name: the screens of a stack, and the tabs of its homes. */
export type LinkTarget<Stack extends StackName> = ScreenName<Stack> | TabOf<Stack>['screen'];

/** Those of the target's parameters that can be written as text. */
export type ParamsByLink<Stack extends StackName, Target extends LinkTarget<Stack>> = AsText<
  Target extends ScreenName<Stack> ? Partial<Stacks[Stack][Target]> : TabOf<Stack>['params']
>;

type AsText<Params> = { [Name in keyof Params]: Extract<Params[Name], string | number | boolean | undefined> };
type TabOf<Stack extends StackName> = {
  [Screen in keyof Stacks[Stack]]: Extract<Stacks[Stack][Screen], HomeParams<Record<string, object>>>;
}[keyof Stacks[Stack]];

type Routes = Record<string, object | undefined>;
type Go<Stack extends StackName, Options = never> = <Screen extends ScreenName<Stack>>(
  screen: Screen,
  params?: ParamsOf<Stack, Screen>,
  options?: Options,
) => void;

/** Every stack's screens, and the parameters of each. */
type Stacks = {
  [Name in keyof typeof stacks]: ReturnType<(typeof stacks)[Name]> extends FeatureStack<infer Params> ? Params : never;
};

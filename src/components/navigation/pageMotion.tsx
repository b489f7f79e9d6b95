import type { ParamListBase, StackNavigationState } from '@react-navigation/native';
import { CardStyleInterpolators, type StackNavigationOptions } from '@react-navigation/stack';
import type { ReactNode } from 'react';
import { ArrivalCover } from '#/kit';
import { prefersReducedMotion } from '#/kit/reducedMotion';
import { settings } from '#/settings';

type Layout = { state: StackNavigationState<ParamListBase>; children: ReactNode };

/** The transition between pages, in the navigator of a root view and in that of each feature. */
export const pageMotion = {
  animation: prefersReducedMotion ? 'none' : 'default', // in a browser, the library's default is 'none'
  cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS,
  gestureEnabled: settings.os === 'ios',
} satisfies StackNavigationOptions;

/** For a navigator's `layout`: a page that has just opened, and its header, take no touches until it has arrived. */
export const coverArrivals = ({ state, children }: Layout) => (
  <>
    {children}
    <ArrivalCover key={state.routes[state.index]?.key} />
  </>
);

import type { ParamListBase, StackNavigationState } from '@react-navigation/native';
import { CardStyleInterpolators, type StackNavigationOptions } from '@react-navigation/stack';
import type { ReactNode } from 'react';
import { ArrivalCover } from '#/kit';
import { wantsLessMotion } from '#/kit/lessMotion';
import { settings } from '#/settings';

type Layout = { state: StackNavigationState<ParamListBase>; children: ReactNode };

/** How pages come and go, in the navigator of a root view and in that of each feature. */
export const pageMotion = {
  animation: wantsLessMotion ? 'none' : 'default', // a browser that isn't told moves nothing
  cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS,
  gestureEnabled: settings.os === 'ios',
} satisfies StackNavigationOptions;

/** A navigator's `layout`: the page in front, its header included, takes no touches before it has arrived. */
export const coverArrivals = ({ state, children }: Layout) => (
  <>
    {children}
    <ArrivalCover key={state.routes[state.index]?.key} />
  </>
);

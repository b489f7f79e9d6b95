import { createContext } from 'react';
import type { ViewProps } from 'react-native';

/** The actions of the `SwipeRow` around a control. A phone's screen reader offers them to users who can't swipe. */
export const SwipeActions = createContext<Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'>>({});

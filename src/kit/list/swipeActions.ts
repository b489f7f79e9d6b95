import { createContext } from 'react';
import type { ViewProps } from 'react-native';

/** What lies behind the row that a control stands in, for those who can't swipe: a phone's screen reader offers it there. */
export const SwipeActions = createContext<Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'>>({});

import type { ReactNode } from 'react';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { FootStrip } from '#/kit';
import { themeColors } from '#/theme';

type Props = {
  children?: ReactNode;
  /** A navigation header above the page keeps the top edge clear. */
  hasHeader?: boolean;
  /** A tab bar below the page keeps the bottom edge clear. */
  inTab?: boolean;
  backgroundColor?: string;
};

/**
 * A page that keeps its content out of the notch, the home indicator and the rounded corners. What scrolls reaches the phone's
 * edge.
 */
export function Container({ children, hasHeader = true, inTab = false, backgroundColor }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <SafeAreaView
      edges={hasHeader ? (inTab ? ['left', 'right'] : ['left', 'right', 'bottom']) : undefined}
      style={{ flex: 1, backgroundColor: backgroundColor ?? themeColors.white }}
    >
      <FootStrip value={hasHeader && inTab ? 0 : bottom}>{children}</FootStrip>
    </SafeAreaView>
  );
}

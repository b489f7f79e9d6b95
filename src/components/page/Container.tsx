import type { ReactNode } from 'react';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomInset } from '#/kit';
import { themeColors } from '#/theme';

type Props = {
  children?: ReactNode;
  /** There is a navigation header above the page, so the page needs no inset at the top. */
  hasHeader?: boolean;
  /** There is a tab bar below the page, so the page needs no inset at the bottom. */
  inTab?: boolean;
  backgroundColor?: string;
};

/**
 * A page that keeps its content out of the notch, the home indicator and the rounded corners. Lists and scroll views reach the
 * phone's bottom edge.
 */
export function Container({ children, hasHeader = true, inTab = false, backgroundColor }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <SafeAreaView
      edges={hasHeader ? (inTab ? ['left', 'right'] : ['left', 'right', 'bottom']) : undefined}
      style={{ flex: 1, backgroundColor: backgroundColor ?? themeColors.white }}
    >
      <BottomInset value={hasHeader && inTab ? 0 : bottom}>{children}</BottomInset>
    </SafeAreaView>
  );
}

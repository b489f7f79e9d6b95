import type { ReactNode } from 'react';
import { theme as kitTheme, type Theme } from '../theme';
import { GlobalModal } from './globalModal/GlobalModal';
import { OverlayRoot } from './overlay/OverlayRoot';
import { ThemeContext } from './useTheme';

type Props = {
  children: ReactNode;
  theme?: typeof kitTheme.lightTheme;
  /** Hears what failed to draw in an overlay. */
  onError?: (error: unknown) => void;
};

/** Gives one root view its theme and the layer for everything above its screens. */
export function ThemeProvider({ children, theme = kitTheme.lightTheme, onError }: Props) {
  return (
    <ThemeContext value={theme as Theme}>
      <OverlayRoot onError={onError}>
        <GlobalModal />
        {children}
      </OverlayRoot>
    </ThemeContext>
  );
}

import type { ReactNode } from 'react';
import { theme as kitTheme, type Theme } from '#/theme';
import { ErrorListener } from './ErrorBoundary';
import { GlobalModal } from './globalModal/GlobalModal';
import { OverlayRoot } from './overlay/OverlayRoot';
import { ThemeContext } from './useTheme';

type Props = {
  children: ReactNode;
  theme?: typeof kitTheme.lightTheme;
  /** Called with each error in rendering, on a screen or above it. */
  onError?: (error: unknown) => void;
};

/** Gives one root view its theme, and the layer for all overlays above its screens. */
export function ThemeProvider({ children, theme = kitTheme.lightTheme, onError }: Props) {
  return (
    <ThemeContext value={theme as Theme}>
      <ErrorListener value={onError}>
        <OverlayRoot>
          <GlobalModal />
          {children}
        </OverlayRoot>
      </ErrorListener>
    </ThemeContext>
  );
}

import { createContext, useContext } from 'react';
import { type Theme, theme } from '#/theme';

/** A theme as the kit reads it: the app's own adds names to the kit's. */
export const ThemeContext = createContext(theme.lightTheme as Theme);

/** For what takes its colours and sizes by name: boxes, texts, buttons. All other code reads `themeColors`. */
export const useTheme = () => useContext(ThemeContext);

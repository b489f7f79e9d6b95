import { createContext, useContext } from 'react';
import { type Theme, theme } from '#/theme';

/** The mounted theme. Its type is that of the app's theme, which adds names to the kit's. */
export const ThemeContext = createContext(theme.lightTheme as Theme);

/** For components that take colours and sizes by name, such as boxes, texts and buttons. All other code reads `themeColors`. */
export const useTheme = () => useContext(ThemeContext);

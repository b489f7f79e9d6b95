import { useTheme as useMountedTheme } from '@shopify/restyle';
import type { Theme } from '../theme';

export const useTheme = () => useMountedTheme<Theme>();

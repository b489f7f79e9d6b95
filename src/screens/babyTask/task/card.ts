import type { ViewStyle } from 'react-native';
import { unitWidth } from '#/theme';

/** The place and the shadow of the cards on a task's page. */
export const card: ViewStyle = {
  marginHorizontal: 30 * unitWidth,
  marginTop: 30 * unitWidth,
  boxShadow: '0 2px 10px rgba(0,0,0,.06)',
};

import type { ViewStyle } from 'react-native';
import { px, unitWidth } from '#/theme';

/** The white cards of a task's page. */
export const card: ViewStyle = {
  marginHorizontal: 30 * unitWidth,
  marginTop: 30 * unitWidth,
  padding: px(16),
  borderRadius: px(12),
  backgroundColor: '#fff',
  boxShadow: '0 2px 10px rgba(0,0,0,.06)',
};

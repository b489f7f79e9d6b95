/*
 * Shows the icon button that removes an item; the caller's `onPress` decides whether the removal
 * is allowed.
 */
import { Icon, Pressable } from '#/kit';
import { px, themeColors } from '#/theme';

export const RemoveButton = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <Pressable aria-label={`移除${name}`} hitSlop={12} onPress={onPress}>
    <Icon name="minus-circle" size={px(20)} color={themeColors.dangerColor} />
  </Pressable>
);

import { Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

/** Switches from the pictures of one child to all pictures of the moment. */
export const MorePictures = ({ onPress }: { onPress: () => void }) => (
  <Pressable onPress={onPress} style={{ alignSelf: 'center', padding: px(16) }}>
    <Text variant="p2" style={{ color: themeColors.accentText }}>
      展开更多动态图片
    </Text>
  </Pressable>
);

/*
 * Draws two stacked links in one tab, a quarter of the way down the screen. The guide depends on
 * the role of the user in the store, while the sample is the same call for everybody.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable, Text } from '#/kit';
import { openOperationGuide, openSample } from '#/screens/growthArchives/guides';
import { userStore } from '#/store/userStore';
import { fontScale, px, themeColors } from '#/theme';

/** A tab at the right edge of the screen that opens the guide and a sample album. */
export function Guides() {
  const userRole = userStore((user) => user.userRole);
  return (
    <View style={styles.tab}>
      <Guide title="操作指南" onPress={() => openOperationGuide(userRole)} />
      <View style={styles.line} />
      <Guide title="样本档案" onPress={openSample} />
    </View>
  );
}

/**
 * The touch area reaches 12 further to the left only: the tab touches the screen's right edge, and
 * extending it vertically would make the two links overlap.
 */
const Guide = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable aria-label={title} onPress={onPress} hitSlop={{ left: 12 }} style={styles.guide}>
    <Text variant="p5" color="textColor" style={styles.words}>
      {title}
    </Text>
  </Pressable>
);

/**
 * The width of `words` grows with the font scale, so the narrow column keeps pace with enlarged
 * text.
 */
const styles = StyleSheet.create({
  tab: {
    position: 'absolute',
    top: '25%',
    right: 0,
    borderTopLeftRadius: px(8),
    borderBottomLeftRadius: px(8),
    backgroundColor: themeColors.primaryColor,
  },
  guide: { padding: px(6) },
  words: { width: px(11) * fontScale, textAlign: 'center' },
  line: {
    height: StyleSheet.hairlineWidth,
    marginHorizontal: px(5),
    opacity: 0.4,
    backgroundColor: themeColors.textColor,
  },
});

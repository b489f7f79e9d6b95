import { Image, StyleSheet } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable, Text } from '#/kit';
import { px } from '#/theme';

/** A button that adds an item to the list above it. */
export const AddLine = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.line}>
    <Image source={commonImages.blueAddIcon} style={styles.icon} />
    <Text variant="p1" color="accentText">
      {title}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: px(6), height: px(44) },
  icon: { width: px(18), height: px(18) },
});

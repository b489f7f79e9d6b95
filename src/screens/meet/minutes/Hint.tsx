import { StyleSheet } from 'react-native';
import { Text } from '#/kit';
import { px } from '#/theme';

/** Says above the cards of a tab what comes of a tap or a change. */
export const Hint = ({ text }: { text: string }) => (
  <Text variant="p3" color="gray300" style={styles.hint}>
    {text}
  </Text>
);

const styles = StyleSheet.create({ hint: { paddingHorizontal: px(16), paddingBottom: px(10) } });

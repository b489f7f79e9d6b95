import { StyleSheet } from 'react-native';
import { Text } from '#/kit';
import { px } from '#/theme';

/** A hint above the cards of a tab: it says what a tap or a change does. */
export const Hint = ({ text }: { text: string }) => (
  <Text variant="p3" color="gray300" style={styles.hint}>
    {text}
  </Text>
);

const styles = StyleSheet.create({ hint: { paddingHorizontal: px(16), paddingBottom: px(10) } });

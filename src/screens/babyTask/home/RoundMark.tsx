import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import { unitWidth } from '#/theme';

type Props = { text: string; background?: string; color?: string };

/** The status of a task in a circle, at the end of its row. */
export const RoundMark = ({ text, background = '#DBDBDB', color = '#fff' }: Props) => (
  <View style={[styles.circle, { backgroundColor: background }]}>
    <Text fontSize={20 * unitWidth} style={{ color }}>
      {text}
    </Text>
  </View>
);

const SIDE = 80 * unitWidth;

const styles = StyleSheet.create({
  circle: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center', borderRadius: SIDE / 2 },
});

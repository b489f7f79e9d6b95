import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import { unitWidth } from '#/theme';

type Props = { text: string; ground?: string; color?: string };

/** A word in a circle that says at the end of a row how its task stands. */
export const RoundMark = ({ text, ground = '#DBDBDB', color = '#fff' }: Props) => (
  <View style={[styles.circle, { backgroundColor: ground }]}>
    <Text fontSize={20 * unitWidth} style={{ color }}>
      {text}
    </Text>
  </View>
);

const SIDE = 80 * unitWidth;

const styles = StyleSheet.create({
  circle: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center', borderRadius: SIDE / 2 },
});

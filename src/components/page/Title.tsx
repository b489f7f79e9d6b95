import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import { themeColors, unitWidth } from '#/theme';

/** The heading of a section, with a bar in the colour of the build. */
export function Title({ name }: { name: string }) {
  return (
    <View style={styles.row}>
      <View style={styles.bar} />
      <Text role="heading" style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 80 * unitWidth, paddingLeft: 30 * unitWidth },
  bar: {
    width: 8 * unitWidth,
    height: 28 * unitWidth,
    borderRadius: 4 * unitWidth,
    backgroundColor: themeColors.primaryColor,
  },
  name: {
    marginLeft: 15 * unitWidth,
    fontSize: 30 * unitWidth,
    lineHeight: 42 * unitWidth, // an iPhone cuts off the top of characters if this is less than 1.2 times the font size
    fontWeight: 'bold',
  },
});

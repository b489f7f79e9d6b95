import { StyleSheet, View } from 'react-native';
import { alert, Icon, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  /** Missing while it isn't known. */
  value?: number;
  unit: string;
  /** What is counted; the question mark beside it explains it. */
  name: string;
  explanation: string;
  /** Long on the question mark. */
  onLongPress?: () => void;
};

/** One number that says how the archives stand. */
export function Figure({ value, unit, name, explanation, onLongPress }: Props) {
  const explain = () => {
    const content = (
      <Text variant="p2" textAlign="center">
        <Text variant="h3">{name}：</Text>
        {explanation}
      </Text>
    );
    alert({ title: '提示', content });
  };
  return (
    <View style={styles.figure}>
      <Text variant="h1" style={styles.value}>
        {value ?? '–'} {unit}
      </Text>
      <View style={styles.name}>
        <Text variant="p3" color="gray300">
          {name}
        </Text>
        <Pressable aria-label={`${name}说明`} hitSlop={30} onPress={explain} onLongPress={onLongPress}>
          <Icon name="question" size={px(18)} color={themeColors.gray300} />
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  figure: { gap: px(4) },
  value: { fontSize: px(28), lineHeight: px(36) },
  name: { flexDirection: 'row', alignItems: 'center', gap: px(4) },
});

import { StyleSheet, View } from 'react-native';
import { alert, Icon, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

type Props = {
  /** Undefined until it has loaded. */
  value?: number;
  unit: string;
  /** What is counted. The question mark beside it shows the `explanation`. */
  name: string;
  explanation: string;
  /** Called on a long press on the question mark. */
  onLongPress?: () => void;
};

/** A number about the archives, with its name. */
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

import { StyleSheet, View } from 'react-native';
import { Gradient, Icon, Pressable, Text } from '#/kit';
import { px } from '#/theme';

type Props = {
  title: string;
  colors: readonly [string, string];
  onPress: () => void;
  figures?: readonly { value: number; unit: string; label: string }[];
  /** Shown instead of the figures. */
  text?: string;
};

/** A group of people, with how many of them have a face photo; a press opens the group. */
export function EnrolmentCard({ title, colors, onPress, figures = [], text }: Props) {
  return (
    <Pressable onPress={onPress} style={styles.card}>
      <Gradient colors={colors} />
      <View style={styles.head}>
        <Text variant="h2" color="white">
          {title}
        </Text>
        <View style={styles.badge}>
          <Icon name="caret-right" size={px(14)} color="#fff" />
        </View>
      </View>
      <View style={styles.figures}>
        {figures.map(({ value, unit, label }) => (
          <View key={label} style={styles.figure}>
            <Text variant="d0" color="white" numberOfLines={1}>
              {value}
              <Text variant="p3" color="white">
                {unit}
              </Text>
            </Text>
            <Text variant="p3" color="white">
              {label}
            </Text>
          </View>
        ))}
        {text && (
          <Text variant="h1" color="white">
            {text}
          </Text>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: px(16), padding: px(16), borderRadius: px(12), overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badge: { padding: px(5), borderRadius: px(12), backgroundColor: 'rgba(255,255,255,.25)' },
  figures: { flexDirection: 'row' },
  figure: { flex: 1 },
});

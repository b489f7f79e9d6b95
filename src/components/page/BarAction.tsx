import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { Pressable, px, Text } from '#/kit';

type Props = { title: string; icon: ImageSourcePropType; onPress: () => void };

/** One of the things that the bar at a screen's foot offers; they share its width. */
export function BarAction({ title, icon, onPress }: Props) {
  return (
    <Pressable onPress={onPress} style={styles.action}>
      <Image source={icon} style={styles.icon} />
      <Text variant="p2">{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  action: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px(6), height: px(50) },
  icon: { width: px(18), height: px(18) },
});

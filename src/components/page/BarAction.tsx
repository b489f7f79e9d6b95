import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { Pressable, Text } from '#/kit';
import { px } from '#/theme';

type Props = { title: string; icon: ImageSourcePropType; onPress: () => void };

/** One of the things that a `BottomBar` offers, with a picture before its name. */
export function BarAction({ title, icon, onPress }: Props) {
  return (
    <Pressable onPress={onPress} style={styles.action}>
      <Image source={icon} style={styles.icon} />
      <Text variant="p2">{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  action: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px(6), height: px(48) },
  icon: { width: px(18), height: px(18) },
});

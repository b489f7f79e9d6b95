import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { Pressable, Spinner, Text } from '#/kit';
import { px } from '#/theme';

type Props = {
  title: string;
  icon: ImageSourcePropType;
  /** It is under way: a spinner takes the picture's place. */
  isBusy?: boolean;
  onPress: () => void;
};

/** One of the things that a `BottomBar` offers, with a picture before its name. */
export function BarAction({ title, icon, isBusy = false, onPress }: Props) {
  return (
    <Pressable aria-busy={isBusy} onPress={onPress} style={styles.action}>
      {isBusy ? <Spinner size={styles.icon.width} /> : <Image source={icon} style={styles.icon} />}
      <Text variant="p2">{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  action: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px(6), height: px(48) },
  icon: { width: px(18), height: px(18) },
});

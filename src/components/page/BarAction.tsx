import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { Pressable, Spinner, Text } from '#/kit';
import { px } from '#/theme';

type Props = {
  title: string;
  icon: ImageSourcePropType;
  /** The action is running: a spinner replaces the icon. */
  isBusy?: boolean;
  onPress: () => void;
};

/** One of the actions in a `BottomBar`, with an icon before its name. */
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

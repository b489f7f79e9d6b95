import { StyleSheet, View } from 'react-native';
import { Pressable } from '#/kit/Pressable';
import { Text } from '#/kit/Text';
import { px } from '#/theme';

type Props = {
  title?: string;
  cancelText?: string;
  confirmText?: string;
  onCancel: () => void;
  onConfirm: () => void;
  /** Nothing has been chosen yet, or the confirmed action is still running. */
  isDisabled?: boolean;
};

/** The header of a sheet in which the user chooses something. */
export function SheetHeader({ title, cancelText = '取消', confirmText = '确定', isDisabled, ...props }: Props) {
  return (
    <View style={styles.row}>
      <Pressable hitSlop={SLOP} onPress={props.onCancel}>
        <Text variant="p1" color="gray300">
          {cancelText}
        </Text>
      </Pressable>
      <Text role="heading" variant="h2" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Pressable hitSlop={SLOP} disabled={isDisabled} onPress={props.onConfirm}>
        <Text variant="p1" color={isDisabled ? 'gray200' : 'accentText'}>
          {confirmText}
        </Text>
      </Pressable>
    </View>
  );
}

/** A large touch area for the buttons: people often tap them quickly. */
const SLOP = 30;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: px(52), paddingHorizontal: px(16) },
  // Otherwise a mouse that drags the sheet down by its header would select the title.
  title: { flex: 1, marginHorizontal: px(12), textAlign: 'center', userSelect: 'none' },
});

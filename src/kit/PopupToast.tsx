import { StyleSheet, View } from 'react-native';
import { px } from '#/theme';
import { Button } from './Button';
import { Text } from './Text';
import { ToastPlace } from './ToastPlace';

export type PopupProps = {
  title?: string;
  description?: string;
  cancelText?: string;
  cancelTextVisible?: boolean;
  confirmText?: string;
  onCancel?: () => void;
  onConfirm?: () => void;
};

/** A question over the dimmed window; either button closes it. */
export function PopupToast({
  title,
  description,
  cancelText = 'Cancel',
  cancelTextVisible = true,
  confirmText = 'Confirm',
  onCancel,
  onConfirm,
  onClose,
}: PopupProps & { onClose: () => void }) {
  const close = (then?: () => void) => () => {
    onClose();
    then?.();
  };
  return (
    <View style={styles.mask}>
      <ToastPlace position="middle" announcement={[title, description].join(' ')}>
        <View style={styles.card}>
          {title && (
            <Text variant="h2" textAlign="center">
              {title}
            </Text>
          )}
          {description && (
            <Text variant="p2" color="gray400" textAlign="center">
              {description}
            </Text>
          )}
          <View style={styles.buttons}>
            {cancelText !== '' && cancelTextVisible && (
              <Button type="secondary" title={cancelText} onPress={close(onCancel)} style={styles.button} />
            )}
            {confirmText !== '' && <Button title={confirmText} onPress={close(onConfirm)} style={styles.button} />}
          </View>
        </View>
      </ToastPlace>
    </View>
  );
}

const styles = StyleSheet.create({
  mask: { flex: 1, backgroundColor: 'rgba(0,0,0,.5)' },
  card: { width: px(280), gap: px(8), padding: px(20), borderRadius: 12, backgroundColor: '#fff' },
  buttons: { flexDirection: 'row', gap: px(12), marginTop: px(12) },
  button: { flex: 1 },
});

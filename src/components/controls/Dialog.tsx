import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { DialogCard, openModal } from '#/kit';

type Options = {
  title?: string;
  /** A text, or an element if `isJsx` is set. */
  content?: ReactNode;
  isJsx?: boolean;
  confirmText?: string;
  /** Without it there is no cancel button. */
  cancelText?: string;
  onConfirmPress?: () => void;
  onCancelPress?: () => void;
  disabled?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

let modal: ReturnType<typeof openModal> | undefined;

/**
 * A dialog that can stay open while the screen does what the user has chosen: the buttons only call their handlers, and
 * only `hidden` closes it. If you only need the user's answer, the kit's `confirm` is simpler.
 */
export const Dialog = {
  /** Replaces a dialog that is already open. */
  show({ title, content, confirmText = '', cancelText, onConfirmPress, onCancelPress, disabled, ...styles }: Options) {
    Dialog.hidden();
    const cancel = { text: cancelText ?? '', isQuiet: true, isDisabled: disabled, onPress: onCancelPress };
    const confirm = { text: confirmText, isDisabled: disabled, onPress: onConfirmPress };
    modal = openModal({
      backdropColor: 'rgba(0,0,0,.3)',
      children: (
        <DialogCard
          title={title}
          content={content}
          actions={cancelText ? [cancel, confirm] : [confirm]}
          buttonStyle={styles.buttonStyle}
          textStyle={styles.textStyle}
        />
      ),
    });
  },
  hidden() {
    modal?.close();
  },
};

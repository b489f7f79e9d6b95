import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { DialogCard, openModal } from '#/kit';

type Options = {
  title?: string;
  /** A text; an element with `isJsx`. */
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

let shown: ReturnType<typeof openModal> | undefined;

/**
 * A question that stays while its answer is being carried out: the buttons only call their handlers, and nothing but
 * `hidden` closes it. Where the answer alone matters, the kit's `confirm` is simpler.
 */
export const Dialog = {
  /** Takes the place of an open one. */
  show({ title, content, confirmText = '', cancelText, onConfirmPress, onCancelPress, disabled, ...styles }: Options) {
    Dialog.hidden();
    const cancel = { text: cancelText ?? '', isQuiet: true, isDisabled: disabled, onPress: onCancelPress };
    const confirm = { text: confirmText, isDisabled: disabled, onPress: onConfirmPress };
    shown = openModal({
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
    shown?.close();
  },
};

import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Modal, Pressable, Text, TextInput } from '#/kit';
import { deviceWidth, themeColors, unitWidth } from '#/theme';

type Props = {
  title?: string;
  content?: string;
  /** Shown after `content` in the theme colour, for example a count. */
  total?: string | number;
  contentStyle?: StyleProp<TextStyle>;
  cancelText?: string;
  /** Without it there is no confirm button. */
  confirmText?: string;
  cancelStyle?: StyleProp<TextStyle>;
  confirmStyle?: StyleProp<TextStyle>;
  /** Lets the user give a reason. */
  reasonShow?: boolean;
  placeholder?: string;
  maxLength?: number;
  textInputStyle?: StyleProp<TextStyle>;
  /** A tap on anything but the buttons and the reason cancels. */
  closeOnClickOverlay?: boolean;
  onCancel?: () => void;
  onConfirm?: (reason: string) => void;
};

/** A dialog that is open while `isOpened` is true. Its buttons don't close it: the screen does, once the work is done. */
export function AtModal({ isOpened, ...question }: Props & { isOpened: boolean }) {
  return (
    <Modal visible={isOpened} position="full">
      <Question {...question} />
    </Modal>
  );
}

/** Mounted at each opening, so that the reason starts empty. */
function Question({
  title,
  content = '确定执行？',
  total = '',
  contentStyle,
  cancelText,
  confirmText,
  cancelStyle,
  confirmStyle,
  reasonShow = false,
  placeholder = '请填写驳回理由',
  maxLength = 500,
  textInputStyle,
  closeOnClickOverlay,
  onCancel,
  onConfirm,
}: Props) {
  const [remark, setRemark] = useState('');
  const handleConfirm = () => {
    onConfirm?.(reasonShow ? remark : '');
    setRemark('');
  };

  return (
    <Pressable
      role="none"
      accessible={false}
      activeOpacity={1}
      style={styles.overlay}
      onPress={closeOnClickOverlay ? onCancel : undefined}
    >
      <View role="alertdialog" aria-label={title || '提示'} style={styles.box}>
        <Text style={styles.title}>{title || '提示'}</Text>
        <Text numberOfLines={2} style={[styles.content, contentStyle]}>
          {content}
          <Text color="accentText">{total}</Text>
        </Text>
        {reasonShow && (
          <TextInput
            multiline
            returnKeyType="done"
            submitBehavior="blurAndSubmit"
            value={remark}
            onChangeText={setRemark}
            placeholder={placeholder}
            maxLength={maxLength}
            style={styles.reason}
            textStyle={[styles.reasonText, textInputStyle]}
          />
        )}
        <View style={styles.buttons}>
          <Pressable style={styles.button} onPress={onCancel}>
            <Text style={[styles.label, cancelStyle]}>{cancelText}</Text>
          </Pressable>
          {confirmText ? (
            <Pressable style={[styles.button, styles.confirm]} onPress={handleConfirm}>
              <Text style={[styles.label, confirmStyle]}>{confirmText}</Text>
            </Pressable>
          ) : null}
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { width: 0.7 * deviceWidth, borderRadius: 8, backgroundColor: '#fff' },
  title: { marginVertical: 20, fontSize: 28 * unitWidth, textAlign: 'center' },
  content: {
    marginHorizontal: 15,
    marginBottom: 15,
    fontSize: 26 * unitWidth,
    lineHeight: 39 * unitWidth,
    textAlign: 'center',
  },
  reason: {
    marginHorizontal: 30 * unitWidth,
    marginBottom: 25 * unitWidth,
    paddingHorizontal: 16 * unitWidth,
    borderRadius: 10 * unitWidth,
    backgroundColor: '#f3f3f3',
  },
  reasonText: {
    minHeight: 160 * unitWidth,
    paddingVertical: 14 * unitWidth,
    fontSize: 26 * unitWidth,
    lineHeight: 40 * unitWidth,
  },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderColor: '#f1f1f1' },
  button: { flex: 1, paddingVertical: 40 * unitWidth },
  confirm: { borderLeftWidth: 1, borderColor: themeColors.gray50 },
  label: { fontSize: 28 * unitWidth, color: 'rgba(31, 129, 253, 1)', textAlign: 'center' },
});

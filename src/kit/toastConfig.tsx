/*
 * Turns a message into the element that draws it, chosen by its `type`. Plain text is at most half
 * the screen wide, success and error share one card that differs in edge colour and title size,
 * and a popup gets its own props. The code here only draws: when a message appears or goes is up
 * to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { deviceWidth, px } from '#/theme';
import { type PopupProps, PopupToast } from './PopupToast';
import { Text } from './Text';
import { ToastPlace } from './ToastPlace';
import { ToastView } from './ToastView';

export type MessageToast = {
  type: 'info' | 'success' | 'error' | 'popup';
  text1?: string;
  text2?: string;
  position?: 'top' | 'bottom';
  /** By default the message disappears after four seconds; `false` keeps it until it is hidden. */
  autoHide?: boolean;
  /** What a popup shows. */
  props?: PopupProps;
};

type ToastProps = MessageToast & { onClose: () => void };

/** How each `type` of message looks. */
export const toastConfig = {
  info: ({ text1 = '', position = 'top' }: ToastProps) => (
    <ToastView text={text1} position={position} maxWidth={deviceWidth / 2} />
  ),
  success: (toast: ToastProps) => <Card {...toast} color="pink" fontSize={15} />,
  error: (toast: ToastProps) => <Card {...toast} color="#FE6301" fontSize={17} />,
  // `onClose` stands after the spread, so it wins over one in `props`.
  popup: ({ props, onClose }: ToastProps) => <PopupToast {...props} onClose={onClose} />,
};

function Card({
  text1 = '',
  text2,
  position = 'top',
  color,
  fontSize,
}: MessageToast & { color: string; fontSize: number }) {
  // `join` treats a missing `text2` as empty, so the announcement never contains the word
  // "undefined".
  return (
    <ToastPlace position={position} announcement={[text1, text2].join(' ')}>
      <View style={[styles.card, { borderLeftColor: color }]}>
        <Text color="contentPrimary" fontSize={fontSize} fontWeight="bold">
          {text1}
        </Text>
        {text2 && (
          <Text color="contentSecondary" fontSize={15}>
            {text2}
          </Text>
        )}
      </View>
    </ToastPlace>
  );
}

/**
 * The card leaves at least 32 beside it: a screen 360 wide gives 328, and from 372 on it stays at
 * 340.
 */
const styles = StyleSheet.create({
  card: {
    width: Math.min(340, deviceWidth - 32),
    gap: 2,
    paddingVertical: px(14),
    paddingHorizontal: px(20),
    borderLeftWidth: 5,
    borderRadius: 8,
    backgroundColor: '#fff',
    boxShadow: '0 2px 16px rgba(0,0,0,.12)',
  },
});

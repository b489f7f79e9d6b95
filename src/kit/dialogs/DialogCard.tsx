import { type ReactNode, useLayoutEffect } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Pressable } from '#/kit/Pressable';
import { Spinner } from '#/kit/Spinner';
import { Text } from '#/kit/Text';
import { toast } from '#/kit/toast';
import { settings } from '#/settings';
import { hairlineWidth, themeColors, unitWidth } from '#/theme';

export type DialogAction = {
  text: string;
  onPress?: () => void;
  /** Grey, for a button such as "取消". */
  isQuiet?: boolean;
  isDisabled?: boolean;
  isBusy?: boolean;
};

export type DialogContent = {
  title?: string;
  /** A text, or an element that is rendered as it is. */
  content?: ReactNode;
  icon?: ReactNode;
};

type Props = DialogContent & {
  actions: readonly DialogAction[];
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** The fields that the user fills in. */
  children?: ReactNode;
};

/**
 * The white card of every dialog. Two short buttons share a line at the bottom. Longer or more buttons have a line each, in
 * reverse order: the main one is the last of `actions` and belongs on top.
 */
export function DialogCard({ title, content, icon, actions, buttonStyle, textStyle, children }: Props) {
  useLayoutEffect(toast.endStatus, []); // a status toast would cover the text
  const hasHeader = Boolean(title || icon);
  const isStacked = actions.length > 2 || actions.some(({ text }) => text.length > 7);
  return (
    <View role="alertdialog" aria-label={title} style={styles.card}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={[styles.content, { paddingVertical: (hasHeader ? 30 : 50) * unitWidth }]}
      >
        {icon}
        {title && (
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        )}
        {typeof content === 'string' ? <Text style={styles.text}>{content}</Text> : content}
        {children}
      </ScrollView>
      <View style={!isStacked && styles.line}>
        {(isStacked ? [...actions].reverse() : actions).map(({ text, onPress, isQuiet, isDisabled, isBusy }, index) => (
          <Pressable
            key={text}
            activeOpacity={1}
            disabled={isDisabled || isBusy}
            onPress={onPress}
            style={[styles.button, !isStacked && styles.share, !isStacked && index > 0 && styles.next, buttonStyle]}
          >
            {isBusy && <Spinner size={16} color={themeColors.accentText} />}
            <Text color={isQuiet || isDisabled ? 'gray300' : 'accentText'} style={[styles.label, textStyle]}>
              {text}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: 500 * unitWidth, flexShrink: 1, borderRadius: 10, overflow: 'hidden', backgroundColor: '#fff' },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'center', gap: 30 * unitWidth, paddingHorizontal: 30 * unitWidth },
  title: { fontSize: 30 * unitWidth, fontWeight: 'bold', color: themeColors.gray500, textAlign: 'center' },
  text: { fontSize: 28 * unitWidth, lineHeight: 40 * unitWidth, color: themeColors.gray400, textAlign: 'center' },
  line: { flexDirection: 'row' },
  button: {
    flexDirection: 'row',
    gap: 6,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 14,
    borderTopWidth: hairlineWidth,
    borderColor: '#CCD0D5',
  },
  share: { flex: 1 },
  next: { borderLeftWidth: hairlineWidth },
  label: {
    fontSize: 28 * unitWidth,
    textAlign: 'center',
    ...(settings.os === 'android'
      ? { fontFamily: 'sans-serif-medium', fontWeight: '400' }
      : { fontFamily: 'System', fontWeight: '500' }),
  },
});

import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Arrow } from '#/kit/Arrow';
import { CheckMark } from '#/kit/CheckMark';
import { FieldLabel } from '#/kit/FieldLabel';
import { FoldArrow } from '#/kit/FoldArrow';
import { Pressable } from '#/kit/Pressable';
import { Text } from '#/kit/Text';
import { fontScale, hairlineWidth, px, themeColors } from '#/theme';
import { reachesNestedControls } from './reachesNestedControls';

type Props = {
  title: ReactNode;
  /** Shown small and grey beside the title. */
  note?: string;
  /** Shown small and grey under the title. */
  description?: string;
  /** Marks a field that has to be filled in. */
  isRequired?: boolean;
  /** A picture or an icon before the title. */
  left?: ReactNode;
  /** A text, or several in colours of their own. */
  value?: ReactNode;
  valueColor?: string;
  /** Shows a long value in full, not only its first two lines. */
  isWrapped?: boolean;
  /** Shown in grey while there is no value. */
  placeholder?: string;
  /** A control at the end that handles its own touches, such as a switch or an input. Or a picture; for a text use `value`. */
  right?: ReactNode;
  /** By default a row has an arrow if it can be pressed and has neither a control nor a check mark. */
  hasArrow?: boolean;
  /** For a row that shows and hides the content below it: turns the arrow. */
  isOpen?: boolean;
  /** For a row that is ticked by a tap: shows a check mark at its start. */
  isChecked?: boolean;
  isDisabled?: boolean;
  /** Called at a tap anywhere on the row except on the control. */
  onPress?: () => void;
};
type ContentProps = Omit<Props, 'onPress'> & { textProps?: ViewProps };

/** One row of a list or form. It renders a separator above itself; the `ListSection` or list around it hides the first one. */
export function ListRow({ isDisabled = false, onPress, ...content }: Props) {
  const { right, isOpen, isChecked } = content;
  const role = isChecked === undefined ? 'button' : 'checkbox';
  const { hasArrow = onPress !== undefined && right === undefined && role === 'button' } = content;
  const button = { role, 'aria-checked': isChecked, 'aria-expanded': isOpen } as const;
  // If screen readers can't reach a control inside a button, the texts are the button instead of the whole row.
  const isOneButton = reachesNestedControls || !right;
  const textProps = onPress && !isOneButton ? { accessible: true, ...button } : undefined;
  const body = <Content {...content} textProps={textProps} hasArrow={hasArrow} isDisabled={isDisabled} />;
  if (!onPress) return <View style={styles.row}>{body}</View>;
  return (
    <Pressable
      {...button}
      accessible={isOneButton}
      disabled={isDisabled}
      activeOpacity={1}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {body}
    </Pressable>
  );
}

function Content({
  title,
  note,
  description,
  isRequired,
  left,
  value,
  valueColor,
  isWrapped,
  placeholder,
  right,
  hasArrow,
  isOpen,
  isChecked,
  isDisabled,
  textProps,
}: ContentProps) {
  const valueText = withLineBreak(value) || placeholder;
  // A title that is an element, such as a group's name with its count, has only something small beside it.
  const isField = typeof title === 'string' && Boolean(right) && !valueText;
  return (
    <>
      <View style={styles.line} />
      {isChecked !== undefined && <CheckMark isChecked={isChecked} />}
      {left && <View style={styles.left}>{left}</View>}
      <View {...textProps} style={[styles.texts, isField ? styles.besideControl : styles.rest]}>
        <View style={styles.title}>
          {typeof title === 'string' ? (
            <Text variant="p1" color={isDisabled ? 'gray300' : 'gray500'} numberOfLines={2} style={styles.shrink}>
              {isRequired && <Text color="dangerColor">* </Text>}
              {title}
            </Text>
          ) : (
            title
          )}
          {note && (
            <Text variant="p4" color="gray300" numberOfLines={1} style={styles.note}>
              {note}
            </Text>
          )}
        </View>
        {description && (
          <Text variant="p3" color="gray300">
            {description}
          </Text>
        )}
      </View>
      {valueText && (
        <Text
          variant="p1"
          color={value && !isDisabled ? 'gray500' : 'gray300'}
          numberOfLines={isWrapped ? undefined : 2}
          style={[styles.value, value && valueColor ? { color: valueColor } : null]}
        >
          {valueText}
        </Text>
      )}
      {right !== undefined && (
        <View style={[styles.right, isField && styles.rest]}>
          <FieldLabel value={typeof title === 'string' ? title : undefined}>{right}</FieldLabel>
        </View>
      )}
      {hasArrow && (isOpen === undefined ? <Arrow /> : <FoldArrow isOpen={isOpen} />)}
    </>
  );
}

/** In large text a date with its time needs two lines: the time starts the second one. */
const withLineBreak = (value: ReactNode) =>
  typeof value === 'string' && fontScale > 1 ? value.replace('日 ', '日\n') : value;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    minHeight: px(52),
    paddingHorizontal: px(16),
    backgroundColor: '#fff',
  },
  line: {
    position: 'absolute',
    top: -hairlineWidth,
    left: px(16),
    right: 0,
    height: hairlineWidth,
    backgroundColor: themeColors.gray100,
  },
  // Darker than the page's background: in the same colour the card would look cut in two.
  pressed: { backgroundColor: themeColors.gray100 },
  left: { paddingVertical: px(8) },
  texts: { gap: 2, paddingVertical: px(12) },
  rest: { flex: 1 },
  // An input takes the width that the title leaves. A long title leaves enough width for a switch or a small picture.
  besideControl: { flexShrink: 1, maxWidth: '70%' },
  title: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  shrink: { flexShrink: 1 },
  note: { maxWidth: '70%' },
  value: { maxWidth: '64%', paddingVertical: px(12), textAlign: 'right' },
  right: { alignItems: 'flex-end', paddingVertical: px(4) },
});

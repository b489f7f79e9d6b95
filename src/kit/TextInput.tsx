import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  TextInput as Field,
  type TextInputProps as FieldProps,
  type StyleProp,
  StyleSheet,
  type TextInputInstance,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { settings } from '#/settings';
import { MAX_FONT_SCALE, px, themeColors } from '#/theme';
import { useFieldLabel } from './FieldLabel';
import { Text } from './Text';
import { useTextLimit } from './useTextLimit';

export type TextInputProps = Omit<FieldProps, 'ref' | 'style' | 'textAlign'> & {
  ref?: Ref<TextInputInstance>;
  textAlign?: 'left' | 'center' | 'right';
  /** Shows how much of `maxLength` is used. */
  counter?: boolean;
  /** Gives the field a grey box of its own. */
  boxed?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/**
 * A text field. With `value` it shows the parent's value. With `defaultValue` it keeps the text as it is typed, for example for
 * amounts, where "1." comes before "1.5".
 */
export function TextInput({ ref, textAlign, counter, boxed, style, textStyle, ...props }: TextInputProps) {
  const { multiline, editable = true, autoFocus, maxLength, onBlur } = props;
  const label = useFieldLabel();
  const { text, limited, endComposing } = useTextLimit(props);
  const field = useRef<TextInputInstance>(null);
  const hasLayout = useRef(false);
  const [focusedBefore] = useState(() => Field.State.currentlyFocusedInput());
  useImperativeHandle(ref, () => field.current as TextInputInstance);

  const focusAgain = () => {
    if (hasLayout.current || !autoFocus) return;
    hasLayout.current = true;
    requestAnimationFrame(() => {
      // If the user has tapped another field meanwhile, that one keeps the focus: otherwise its text would be typed here.
      const focused = Field.State.currentlyFocusedInput();
      if (!focused || focused === focusedBefore) field.current?.focus();
    });
  };

  return (
    // A field on a page that is still sliding in may lose the focus that it got when it was mounted.
    <View onLayout={focusAgain} style={[styles.whole, !multiline && styles.row, boxed && styles.box, style]}>
      <Field
        aria-label={label}
        placeholderTextColor={themeColors.gray300}
        {...selectionColors}
        underlineColorAndroid="transparent"
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        {...props}
        {...limited}
        defaultValue={undefined}
        ref={field}
        onBlur={(event) => {
          endComposing();
          onBlur?.(event);
        }}
        // A single line that can't be edited leaves its presses to the row around it.
        pointerEvents={editable || multiline ? 'auto' : 'none'}
        style={[
          styles.text,
          multiline ? styles.area : styles.line,
          { color: themeColors.gray500, textAlign },
          textStyle,
        ]}
      />
      {counter && maxLength !== undefined && (
        <Text
          variant="p4"
          textAlign="right"
          color={text.length > maxLength ? 'dangerColor' : 'gray300'}
          style={multiline && boxed && styles.foot}
        >
          {`${text.length}/${maxLength}`}
        </Text>
      )}
    </View>
  );
}

/** An iPhone makes the background of selected text paler by itself, Android uses the colour as it is. */
const selectionColors =
  settings.os === 'android'
    ? {
        selectionColor: `${themeColors.primary200}4D`,
        selectionHandleColor: themeColors.primary200,
        cursorColor: themeColors.primary200,
      }
    : { selectionColor: themeColors.primary200 };

const styles = StyleSheet.create({
  whole: { alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  box: { paddingHorizontal: px(12), borderRadius: px(8), backgroundColor: themeColors.tertiaryBackground },
  text: {
    padding: 0,
    fontSize: px(15),
    outlineStyle: 'solid', // with `outlineWidth`: removes the browser's own frame
    outlineWidth: 0,
  },
  line: { flex: 1, minWidth: 0, height: px(44) },
  foot: { paddingBottom: px(8) },
  area: { paddingVertical: px(11), lineHeight: px(22), textAlignVertical: 'top' },
});

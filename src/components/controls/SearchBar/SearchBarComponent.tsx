import { replaceEqualDeep } from '@tanstack/react-query';
import { memo, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  Image,
  type StyleProp,
  StyleSheet,
  type TextInputInstance,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { commonImages } from '#/assets/images/common';
import { keepsFocus, Pressable, Text, TextInput, type TextInputProps } from '#/kit';
import { themeColors } from '#/theme';
import { ClearIcon } from './ClearIcon';
import { MovingView, useMotions } from './motions';

const light = { backgroundColor: 'transparent', textInputBackground: '#F7F9FF', placeholderColor: '#8e8e93' };
const dark = { ...light, placeholderColor: '#636366' };

/** The `ref` of a search bar. */
export type SearchBar = { clear: () => void; focus: () => void; blur: () => void };

type Props = Omit<TextInputProps, 'ref' | 'style' | 'textStyle' | 'onFocus' | 'onBlur' | 'onSubmitEditing'> & {
  ref?: Ref<SearchBar>;
  width?: number;
  containerStyle?: StyleProp<ViewStyle>;
  height?: number;
  borderRadius?: number;
  textInputStyle?: StyleProp<TextStyle>;
  /** A button that slides in beside the focused field. It removes the focus and keeps the text. */
  cancelButton?: boolean;
  cancelTitle?: string;
  cancelTitleStyle?: StyleProp<TextStyle>;
  theme?: Partial<typeof light>;
  isDarkTheme?: boolean;
  searchIcon?: ReactNode;
  clearIcon?: ReactNode;
  onClear?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  onSubmitEditing?: () => void;
};

/** The search field for lists that search while the user types (see `useSearchText`). */
export const SearchBarComponent = memo(Bar, (before, now) => replaceEqualDeep(before, now) === before);

function Bar({
  ref,
  width,
  containerStyle,
  height = 36,
  borderRadius = 18,
  textInputStyle,
  cancelButton = true,
  cancelTitle = 'Cancel',
  cancelTitleStyle,
  theme,
  isDarkTheme = false,
  searchIcon = <Image source={commonImages.searchInputIcon} style={styles.icon} />,
  clearIcon = <ClearIcon />,
  value,
  defaultValue = '',
  onChangeText,
  onClear,
  onFocus,
  onBlur,
  onSubmitEditing,
  ...input
}: Props) {
  const field = useRef<TextInputInstance>(null);
  const colors = { ...(isDarkTheme ? dark : light), ...theme };
  const [typed, setTyped] = useState(defaultValue);
  const text = value ?? typed;
  const hasText = text !== '';
  const { setFocused, setHasText, ...motions } = useMotions({ hasText, cancelButton });
  useEffect(() => setHasText(hasText), [hasText, setHasText]);

  const change = (next: string) => {
    setTyped(next);
    onChangeText?.(next);
  };
  const clear = () => {
    change('');
    onClear?.();
  };
  const blur = () => field.current?.blur();
  useImperativeHandle(ref, () => ({ clear, blur, focus: () => field.current?.focus() }));

  return (
    <View style={[{ width, backgroundColor: colors.backgroundColor }, containerStyle]}>
      <View style={styles.row}>
        <MovingView
          style={[
            styles.field,
            { height, borderRadius, backgroundColor: colors.textInputBackground },
            motions.fieldStyle,
          ]}
        >
          {searchIcon}
          <TextInput
            returnKeyType="search"
            autoCorrect={false}
            numberOfLines={1}
            {...input}
            ref={field}
            value={text}
            underlineColorAndroid="transparent"
            clearButtonMode="never"
            textAlignVertical="center"
            style={styles.place}
            textStyle={[styles.text, textInputStyle, { color: themeColors.accentText }]}
            placeholderTextColor={colors.placeholderColor}
            onChangeText={change}
            onFocus={() => {
              setFocused(true);
              onFocus?.();
            }}
            onBlur={() => {
              setFocused(false);
              onBlur?.();
            }}
            onSubmitEditing={() => {
              setFocused(false);
              onSubmitEditing?.();
            }}
          />
          <MovingView style={[styles.clear, motions.clearStyle]}>
            <Pressable aria-label="清除" hitSlop={8} onPress={clear} {...keepsFocus}>
              {clearIcon}
            </Pressable>
          </MovingView>
        </MovingView>
        {cancelButton && (
          <MovingView style={[styles.cancel, motions.cancelStyle]} onLayout={motions.measureCancel}>
            <Pressable hitSlop={8} onPress={blur}>
              <Text style={[styles.cancelTitle, cancelTitleStyle]}>{cancelTitle}</Text>
            </Pressable>
          </MovingView>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: 15, paddingRight: 30 },
  icon: { width: 16, height: 16 },
  place: { flex: 1, alignSelf: 'auto', marginLeft: 10 },
  text: { height: 44, fontSize: 14, fontWeight: '400', letterSpacing: 0.5 }, // higher than the field, so that it is easy to tap
  clear: {
    position: 'absolute',
    right: 10,
    width: 16,
    height: 16,
    borderRadius: 8,
    backgroundColor: themeColors.primary200,
  },
  cancel: { position: 'absolute', right: 0 },
  cancelTitle: { fontSize: 16, fontWeight: '500', color: themeColors.accentText },
});

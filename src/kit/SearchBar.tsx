import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInputInstance, View, type ViewStyle } from 'react-native';
import { px, themeColors } from '#/theme';
import { Icon } from './Icon';
import { keepsFocus } from './keepsFocus';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { TextInput } from './TextInput';

type Props = {
  /** Without it the bar keeps its own text. */
  value?: string;
  onChangeText?: (text: string) => void;
  /**
   * Called with the trimmed text by the keyboard's search key and by the search button. The button that clears the field calls
   * it with "", which ends the search.
   */
  onSearch?: (text: string) => void;
  placeholder?: string;
  /** Shows a button "搜索" beside the field: "always", or only while the field has the focus. */
  searchButton?: boolean | 'always';
  /** `false` makes the whole bar a button. */
  editable?: boolean;
  onPress?: () => void;
  autoFocus?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A search that starts when the user submits it. Lists that search during typing use `SearchBarComponent`. */
export function SearchBar({
  value,
  onChangeText,
  onSearch,
  placeholder = '搜索',
  searchButton = false,
  editable = true,
  onPress,
  autoFocus,
  style,
}: Props) {
  const field = useRef<TextInputInstance>(null);
  const [typed, setTyped] = useState('');
  const [isFocused, setIsFocused] = useState(false);
  const text = value ?? typed;

  const change = (next: string) => {
    setTyped(next);
    onChangeText?.(next);
  };
  const clear = () => {
    change('');
    onSearch?.('');
  };
  const search = () => onSearch?.(text.trim());

  if (!editable) {
    return (
      <Pressable
        aria-label={placeholder || '搜索'}
        hitSlop={{ top: 4, bottom: 4 }}
        onPress={onPress}
        style={[styles.field, style]}
      >
        <Icon name="magnifying-glass" size={px(16)} color={themeColors.gray300} />
        <Text variant="p2" color="gray300" numberOfLines={1}>
          {text || placeholder}
        </Text>
      </Pressable>
    );
  }
  return (
    <View style={[styles.bar, style]}>
      <View style={[styles.field, styles.open]}>
        <Icon name="magnifying-glass" size={px(16)} color={themeColors.gray300} />
        <TextInput
          ref={field}
          value={text}
          onChangeText={change}
          onSubmitEditing={search}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          placeholder={placeholder}
          autoFocus={autoFocus}
          autoCorrect={false}
          returnKeyType="search"
          style={styles.input}
          textStyle={styles.text}
        />
        {text !== '' && (
          <Pressable aria-label="清除" hitSlop={13} onPress={clear} {...keepsFocus}>
            <Icon name="x-circle-fill" size={px(18)} color={themeColors.gray200} />
          </Pressable>
        )}
      </View>
      {(searchButton === 'always' || (searchButton && isFocused)) && (
        <Pressable
          hitSlop={8}
          onPress={() => {
            field.current?.blur();
            search();
          }}
          {...keepsFocus}
        >
          <Text variant="p1" color="accentText">
            搜索
          </Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    height: px(36),
    paddingHorizontal: px(12),
    borderRadius: px(18),
    backgroundColor: themeColors.gray50,
  },
  open: { flex: 1 },
  input: { flex: 1 },
  text: { fontSize: px(14) }, // the field stays 44 high for a finger, more than the grey box
});

import { type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Avatar, CheckMark, Pressable, Text } from '#/kit';
import { px, themeColors } from '#/theme';

/** The same for every row, so that a long list knows where each of its rows lies. */
export const CHECK_ROW_HEIGHT = px(48);

type Props = {
  title: string;
  isChecked: boolean;
  /** One of several, with its mark at the end of the row. */
  isRadio?: boolean;
  isDisabled?: boolean;
  /** How deep it lies in a tree. */
  level?: number;
  picture?: ImageSourcePropType;
  /** A picture of its own, which comes from the net: `picture` stands in for it. */
  avatar?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A row that is chosen with a tap anywhere on it. */
export function CheckRow(props: Props) {
  const { title, isChecked, isRadio, isDisabled = false, level = 0, picture, avatar, onPress, style } = props;
  return (
    <Pressable
      role={isRadio ? 'radio' : 'checkbox'}
      aria-label={title}
      aria-checked={isChecked}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.row, { paddingLeft: levelInset(level) }, isRadio && styles.markLast, style]}
    >
      <CheckMark isChecked={isChecked} size={px(20)} />
      {picture && <Avatar uri={avatar} fallback={picture} size={px(34)} />}
      <Text
        variant="p1"
        numberOfLines={1}
        style={[styles.title, { color: isDisabled ? themeColors.gray300 : themeColors.gray500 }]}
      >
        {title}
      </Text>
    </Pressable>
  );
}

export const levelInset = (level: number) => px(16 + 32 * level);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: CHECK_ROW_HEIGHT, paddingRight: px(16), gap: px(12) },
  markLast: { flexDirection: 'row-reverse' },
  title: { flex: 1 },
});

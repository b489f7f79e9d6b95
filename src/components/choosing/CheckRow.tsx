import { memo, type ReactNode } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Avatar, CheckMark, Pressable, Text } from '#/kit';
import { px } from '#/theme';

/** All rows have the same height, so that a long list knows the position of each. */
export const CHECK_ROW_HEIGHT = px(48);

type Props = {
  title: string;
  /** One line of `p3`, under the title. */
  note?: ReactNode;
  isChecked: boolean;
  /** A radio button, with its mark at the end of the row. */
  isRadio?: boolean;
  /** In place of the theme's check mark. */
  mark?: ReactNode;
  isDisabled?: boolean;
  /** The row's level in a tree, from 0. */
  level?: number;
  picture?: ImageSourcePropType;
  /** The address of the row's own picture; `picture` is shown if there is none. */
  avatar?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A row that is chosen with a tap anywhere on it. */
export function CheckRow(props: Props) {
  const { title, note, isChecked, isRadio, isDisabled = false, level = 0, picture, avatar, onPress, style } = props;
  const { mark = <CheckMark isChecked={isChecked} size={px(20)} /> } = props;
  return (
    <Pressable
      role={isRadio ? 'radio' : 'checkbox'}
      aria-label={title}
      aria-checked={isChecked}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.row, { paddingLeft: levelInset(level) }, style]}
    >
      {!isRadio && mark}
      <Label title={title} note={note} isDisabled={isDisabled} picture={picture} avatar={avatar} />
      {isRadio && mark}
    </Pressable>
  );
}

/** Doesn't re-render when the row is ticked, which matters with hundreds of rows. */
const Label = memo(function Label({ title, note, isDisabled, picture, avatar }: LabelProps) {
  return (
    <>
      {picture && <Avatar uri={avatar} fallback={picture} size={px(34)} />}
      <View style={styles.texts}>
        <Text variant="p1" numberOfLines={1} color={isDisabled ? 'gray300' : 'gray500'}>
          {title}
        </Text>
        {note}
      </View>
    </>
  );
});

type LabelProps = Pick<Props, 'title' | 'note' | 'isDisabled' | 'picture' | 'avatar'>;

export const levelInset = (level: number) => px(16 + 32 * level);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: CHECK_ROW_HEIGHT, paddingRight: px(16), gap: px(12) },
  texts: { flex: 1 },
});

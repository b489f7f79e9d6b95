import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button, Card, Pressable, Text } from '#/kit';
import { px } from '#/theme';
import type { CardEdit } from './useCardEdit';

type Props = {
  /** Shown beside the buttons. */
  head: ReactNode;
  /** Left out for users who may not edit the card. */
  edit?: Pick<CardEdit<unknown>, 'isEditing' | 'isSending' | 'hasFailed' | 'toggle'>;
  /** More buttons for the card's owner. */
  actions?: ReactNode;
  /** Called after a tap beside the buttons, unless the card is being edited. */
  onPress?: () => void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A white card whose owner can edit it: "编辑" opens its fields, "完成" saves them. */
export const EditCard = ({ head, edit, actions, onPress, children, style }: Props) => {
  const handlePress = edit?.isEditing ? undefined : onPress;
  return (
    <Card role="group" style={[styles.card, style]}>
      <View style={styles.line}>
        {handlePress ? (
          <Pressable onPress={handlePress} style={styles.head}>
            {head}
          </Pressable>
        ) : (
          <View style={styles.head}>{head}</View>
        )}
        {actions}
        {edit && (
          <Button
            key={String(edit.isEditing)}
            title={edit.isEditing ? '完成' : '编辑'}
            type={edit.isEditing ? 'primary' : 'secondary'}
            size="small"
            disabled={edit.isSending}
            onPress={edit.toggle}
          />
        )}
      </View>
      {edit?.hasFailed && (
        <Text variant="p3" color="dangerColor">
          修改尚未保存，点击“编辑”继续
        </Text>
      )}
      {handlePress ? <Pressable onPress={handlePress}>{children}</Pressable> : children}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: px(8), padding: px(12) },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(10) },
  head: { flex: 1, minWidth: 0 },
});

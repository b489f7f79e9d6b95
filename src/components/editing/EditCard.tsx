import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button, Card, Pressable, Text } from '#/kit';
import { px } from '#/theme';
import type { CardEdit } from './useCardEdit';

type Props = {
  /** Stands beside the buttons. */
  head: ReactNode;
  /** For who may change it. */
  edit?: Pick<CardEdit<unknown>, 'isEditing' | 'isSending' | 'hasFailed' | 'toggle'>;
  /** What else its owner can do with it. */
  actions?: ReactNode;
  /** A tap beside the buttons, while nothing is being changed. */
  onPress?: () => void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A white card; its owner opens it by "编辑", and saves it by "完成". */
export const EditCard = ({ head, edit, actions, onPress, children, style }: Props) => {
  const press = edit?.isEditing ? undefined : onPress;
  return (
    <Card role="group" style={[styles.card, style]}>
      <View style={styles.line}>
        {press ? (
          <Pressable onPress={press} style={styles.head}>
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
      {press ? <Pressable onPress={press}>{children}</Pressable> : children}
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: px(8), padding: px(12) },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(10) },
  head: { flex: 1, minWidth: 0 },
});

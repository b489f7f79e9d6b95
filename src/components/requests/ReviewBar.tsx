import { StyleSheet, View } from 'react-native';
import { Button, CheckMark, Text } from '#/kit';
import { px } from '#/theme';
import type { useChoice } from './useChoice';

type Props = {
  choice: Pick<ReturnType<typeof useChoice>, 'chosen' | 'isAll' | 'toggleAll'>;
  onPass: () => void;
  onReject: () => void;
  isBusy?: boolean;
};

/** Stands under a list whose ticked rows are passed or rejected together. */
export function ReviewBar({ choice: { chosen, isAll, toggleAll }, onPass, onReject, isBusy }: Props) {
  return (
    <View style={styles.bar}>
      <CheckMark label="全选" isChecked={isAll} onPress={toggleAll} />
      <Text variant="p4" color="gray300" numberOfLines={1} style={styles.count}>
        {chosen.length > 0 && `已选${chosen.length}条`}
      </Text>
      <Button type="secondary" title="审核不通过" loading={isBusy} onPress={onReject} style={styles.button} />
      <Button title="审核通过" loading={isBusy} onPress={onPass} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    paddingVertical: px(8),
    paddingHorizontal: px(16),
    backgroundColor: '#fff',
  },
  count: { flex: 1 },
  button: { paddingHorizontal: px(12) },
});

import { StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/page/BottomBar';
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
    <BottomBar>
      <View style={styles.row}>
        <CheckMark label="全选" isChecked={isAll} onPress={toggleAll} />
        <Text variant="p4" color="gray300" numberOfLines={1} style={styles.count}>
          {chosen.length > 0 && `已选${chosen.length}条`}
        </Text>
        <Button type="secondary" title="审核不通过" loading={isBusy} onPress={onReject} style={styles.button} />
        <Button title="审核通过" loading={isBusy} onPress={onPass} style={styles.button} />
      </View>
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  count: { flex: 1 },
  button: { paddingHorizontal: px(12) },
});

import { StyleSheet } from 'react-native';
import { SelectAllBar } from '#/components/page/SelectAllBar';
import { Button } from '#/kit';
import { px } from '#/theme';
import type { useSelection } from './useSelection';

type Props = {
  choice: Pick<ReturnType<typeof useSelection>, 'chosen' | 'isAll' | 'toggleAll'>;
  onPass: () => void;
  onReject: () => void;
  isBusy?: boolean;
};

/** Stands under a list whose ticked rows are passed or rejected together. */
export const ReviewBar = ({ choice: { chosen, isAll, toggleAll }, onPass, onReject, isBusy }: Props) => (
  <SelectAllBar isAll={isAll} toggleAll={toggleAll} count={chosen.length > 0 && `已选${chosen.length}条`}>
    <Button type="secondary" title="审核不通过" loading={isBusy} onPress={onReject} style={styles.button} />
    <Button title="审核通过" loading={isBusy} onPress={onPass} style={styles.button} />
  </SelectAllBar>
);

const styles = StyleSheet.create({ button: { paddingHorizontal: px(12) } });

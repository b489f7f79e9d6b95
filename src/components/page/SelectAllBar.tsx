import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckMark, Text } from '#/kit';
import { px } from '#/theme';
import { BottomBar } from './BottomBar';

type Props = {
  isAll: boolean;
  toggleAll: () => void;
  /** Says how many are ticked. */
  count?: string | false;
  /** The buttons for the ticked items. */
  children: ReactNode;
};

/** The bar below a list whose items can be ticked, with a checkbox for all of them. */
export const SelectAllBar = ({ isAll, toggleAll, count, children }: Props) => (
  <BottomBar>
    <View style={styles.row}>
      <CheckMark label="全选" isChecked={isAll} onPress={toggleAll} />
      <Text variant="p4" color="gray300" numberOfLines={1} style={styles.count}>
        {count}
      </Text>
      {children}
    </View>
  </BottomBar>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  count: { flex: 1 },
});

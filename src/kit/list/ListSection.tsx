import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { px } from '../../theme';
import { Text } from '../Text';

type Props = {
  title?: string;
  /** A rounded card that keeps clear of the page's edges. */
  isCard?: boolean;
  children: ReactNode;
};

/** Rows that belong together, with thin lines between them. */
export function ListSection({ title, isCard, children }: Props) {
  return (
    <View style={isCard && styles.inset}>
      {title && (
        <Text role="heading" variant="p3" color="gray300" style={styles.title}>
          {title}
        </Text>
      )}
      <View style={[styles.rows, isCard && styles.card]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  inset: { marginHorizontal: px(12) },
  title: { paddingTop: px(16), paddingBottom: px(8), paddingHorizontal: px(16) },
  // The first row's line lies above the box, where it is cut off.
  rows: { overflow: 'hidden', backgroundColor: '#fff' },
  card: { borderRadius: px(12) },
});

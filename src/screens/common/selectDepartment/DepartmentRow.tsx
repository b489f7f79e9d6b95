import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Pressable, Text } from '#/kit';
import { CHECK_ROW_HEIGHT, CheckRow, levelInset } from '#/screens/common/picker/CheckRow';
import { Tick } from '#/screens/common/picker/Tick';
import type { DepartmentNode } from '#/services/requests/contacts';
import { px } from '#/theme';
import { below } from './departmentTree';

type Props = {
  node: DepartmentNode;
  level: number;
  isChecked: boolean;
  isFolded: boolean;
  onTick: () => void;
  onFold: () => void;
};

/** One department. Where others lie below it, only its box ticks it: the rest of the row folds them away. */
export function DepartmentRow({ node, level, isChecked, isFolded, onTick, onFold }: Props) {
  if (below(node).length === 0)
    return <CheckRow title={node.name} level={level} isChecked={isChecked} onPress={onTick} />;
  return (
    <View style={styles.row}>
      <Pressable
        role="checkbox"
        aria-label={node.name}
        aria-checked={isChecked}
        onPress={onTick}
        style={[styles.box, { paddingLeft: levelInset(level) }]}
      >
        <Tick isChecked={isChecked} />
      </Pressable>
      <Pressable aria-expanded={!isFolded} onPress={onFold} style={styles.rest}>
        <Text variant="p1" numberOfLines={1} style={styles.name}>
          {node.name}
        </Text>
        <Image
          source={isFolded ? commonImages.rightArrowSolidGreyIcon : commonImages.downArrowSolidGreyIcon}
          style={styles.arrow}
        />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: CHECK_ROW_HEIGHT },
  box: { justifyContent: 'center', paddingRight: px(12) },
  rest: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: px(16) },
  name: { flex: 1 },
  arrow: { width: px(12), height: px(12) },
});

import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { GroupName } from '#/components/school/GroupName';
import { CheckMark, Pressable } from '#/kit';
import { px } from '#/theme';
import { CHECK_ROW_HEIGHT, levelInset } from './CheckRow';

type Props = {
  title: string;
  /** The number of members. */
  count?: number;
  isChecked: boolean;
  isOpen: boolean;
  isDisabled?: boolean;
  /** The row's level in a tree, from 0. */
  level?: number;
  /** Replaces the usual arrow, which shows whether the row is open. */
  arrow?: ReactNode;
  onTick: () => void;
  onToggle: () => void;
};

/** A row for a group: its checkbox ticks all members, and a tap beside the checkbox shows or hides them. */
export function GroupCheckRow({ title, count, isChecked, isOpen, isDisabled, level = 0, ...props }: Props) {
  const { arrow = !isDisabled && <Triangle isOpen={isOpen} />, onTick, onToggle } = props;
  return (
    <View style={styles.row}>
      <Pressable
        role="checkbox"
        aria-label={title}
        aria-checked={isChecked}
        disabled={isDisabled}
        onPress={onTick}
        style={[styles.box, { paddingLeft: levelInset(level) }]}
      >
        <CheckMark isChecked={isChecked} size={px(20)} />
      </Pressable>
      <Pressable aria-expanded={isOpen} disabled={isDisabled} onPress={onToggle} style={styles.rest}>
        <View style={styles.title}>
          <GroupName isCompact name={title} count={count} color={isDisabled ? 'gray300' : 'gray500'} />
        </View>
        {arrow}
      </Pressable>
    </View>
  );
}

const Triangle = ({ isOpen }: { isOpen: boolean }) => (
  <Image source={commonImages.downArrowSolidGreyIcon} style={[styles.triangle, isOpen && styles.turned]} />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: CHECK_ROW_HEIGHT },
  box: { justifyContent: 'center', paddingRight: px(12) },
  rest: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: px(16) },
  title: { flex: 1, flexDirection: 'row' },
  triangle: { width: px(12), height: px(12) },
  turned: { transform: [{ rotate: '180deg' }] },
});

import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DropDown, useDropDown } from '#/components/controls/DropDown';
import { FlatList, Icon, Pressable, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { hairlineWidth, readableColor, unitWidth } from '#/theme';
import { classRows, useGradeClasses } from './useGradeClasses';

export type TreeSelectHandle = {
  /** Opens the list, or closes it at once if it is open. */
  _onShowTreeSelect: () => void;
  _getCurClassInfo: () => { curClassId: Id; curStudentId: string; curClassName: string };
};

type Props = {
  onRef?: Ref<TreeSelectHandle>;
  onSelect: (chosen: SelectedClass) => void;
  /** Offers "全部班级" first. */
  addAllClass?: boolean;
};

const allClasses: SelectedClass = { classId: '', className: '全部班级' };

/** A list of the school's classes that drops from under the header. As the last child of the screen, it covers the rest. */
export function TreeSelect({ onRef, onSelect, addAllClass = false }: Props) {
  const { data: school } = useGradeClasses();
  const classes = classRows(school);
  const rows = addAllClass && school ? [allClasses, ...classes] : classes;
  const [chosen, setChosen] = useState<SelectedClass>();
  const current = chosen ?? { classId: '', className: rows[0]?.className ?? '' };
  const dropDown = useDropDown();

  useImperativeHandle(onRef, () => ({
    _onShowTreeSelect: dropDown.toggle,
    _getCurClassInfo: () => ({ curClassId: current.classId, curStudentId: '', curClassName: current.className }),
  }));

  const choose = (row: SelectedClass) => {
    if (row.classId === current.classId) return;
    setChosen(row);
    onSelect(row);
    dropDown.close();
  };

  return (
    <DropDown dropDown={dropDown} style={styles.panel}>
      <FlatList
        role="radiogroup"
        data={rows}
        keyExtractor={(row) => String(row.classId)}
        ItemSeparatorComponent={Line}
        renderItem={({ item }) => (
          <Row name={item.className} isCurrent={item.classId === current.classId} onPress={() => choose(item)} />
        )}
      />
    </DropDown>
  );
}

const Line = () => <View style={styles.line} />;

function Row({ name, isCurrent, onPress }: { name: string; isCurrent: boolean; onPress: () => void }) {
  return (
    <Pressable role="radio" aria-checked={isCurrent} style={styles.row} onPress={onPress}>
      <Text variant="p1" numberOfLines={1} style={[styles.name, isCurrent && styles.current]}>
        {name}
      </Text>
      {isCurrent && <Icon name="check" size={38 * unitWidth} color={styles.current.color} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  panel: { height: 600 * unitWidth },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 90 * unitWidth,
    paddingHorizontal: 30 * unitWidth,
  },
  name: { flexShrink: 1, color: '#323233' },
  current: { color: readableColor('#17C5A6') },
  line: { height: hairlineWidth, marginHorizontal: 30 * unitWidth, backgroundColor: '#EBEDF0' },
});

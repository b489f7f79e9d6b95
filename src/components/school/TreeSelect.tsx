import { type Ref, useImperativeHandle, useState } from 'react';
import { Animated, FlatList, StyleSheet, View } from 'react-native';
import { useDropDown } from '#/components/controls/useDropDown';
import { Icon, Overlay, Pressable, Text } from '#/kit';
import type { Id } from '#/services/serviceAddresses';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { deviceHeight, deviceWidth, hairlineWidth, inkOf, unitWidth } from '#/theme';
import { classRows, useGradeClasses } from './useGradeClasses';

export type TreeSelectHandle = {
  /** Opens the list; an open one is shut at once. */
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

/** The school's classes in a list that drops from under the header; it stands last in the screen that it covers. */
export function TreeSelect({ onRef, onSelect, addAllClass = false }: Props) {
  const { data: school } = useGradeClasses();
  const classes = classRows(school);
  const rows = addAllClass && school ? [allClasses, ...classes] : classes;
  const [chosen, setChosen] = useState<SelectedClass>();
  const current = chosen ?? { classId: '', className: rows[0]?.className ?? '' };
  const { isOpen, mask, panel, open, close, shut } = useDropDown();

  useImperativeHandle(onRef, () => ({
    _onShowTreeSelect: isOpen ? shut : open,
    _getCurClassInfo: () => ({ curClassId: current.classId, curStudentId: '', curClassName: current.className }),
  }));

  const choose = (row: SelectedClass) => {
    if (row.classId === current.classId) return;
    setChosen(row);
    onSelect(row);
    close();
  };

  if (!isOpen) return null;
  return (
    <View style={styles.layer}>
      {/* Hears the back key; the header stays usable. */}
      <Overlay isModal={false} onBack={close}>
        {null}
      </Overlay>
      <Animated.View style={[styles.mask, { opacity: mask }]}>
        <Pressable role="none" activeOpacity={1} style={styles.fill} onPress={close} />
      </Animated.View>
      <Animated.View
        style={[
          styles.panel,
          { transform: [{ translateY: panel.interpolate({ inputRange: [0, 1], outputRange: [-600, -1] }) }] },
        ]}
      >
        <FlatList
          role="radiogroup"
          data={rows}
          keyExtractor={(row) => String(row.classId)}
          ItemSeparatorComponent={Line}
          renderItem={({ item }) => (
            <Row name={item.className} isCurrent={item.classId === current.classId} onPress={() => choose(item)} />
          )}
        />
      </Animated.View>
    </View>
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
  layer: { position: 'absolute', zIndex: 9, width: deviceWidth, height: deviceHeight, overflow: 'hidden' },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: '#383838' },
  fill: { flex: 1 },
  panel: { height: 600 * unitWidth, backgroundColor: '#fff' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 90 * unitWidth,
    paddingHorizontal: 30 * unitWidth,
  },
  name: { flexShrink: 1, color: '#323233' },
  current: { color: inkOf('#17C5A6') },
  line: { height: hairlineWidth, marginHorizontal: 30 * unitWidth, backgroundColor: '#EBEDF0' },
});

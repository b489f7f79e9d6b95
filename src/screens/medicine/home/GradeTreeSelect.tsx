import { type Ref, useImperativeHandle, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { DropDown, useDropDown } from '#/components/controls/DropDown';
import { Loaded } from '#/components/requests/Loaded';
import { useGradeClasses } from '#/components/school/useGradeClasses';
import { Button, Empty, Pressable, ScrollView, Text } from '#/kit';
import type { GradeClassNode } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors, unitWidth } from '#/theme';

/** A class, or a whole grade: then `classId` has the ids of all its classes, joined by ",". */
export type ClassFilter = { classId: string; className: string; gradeId: Id; gradeName: string };

export const everyClass: ClassFilter = { classId: '', className: '', gradeId: '', gradeName: '所有班级' };

export type GradeTreeSelectHandle = {
  /** Opens the filter, or closes it if it is open. */
  _onShowTreeSelect: () => void;
};

type Props = { onRef: Ref<GradeTreeSelectHandle>; onSelect: (filter: ClassFilter) => void };

/** A drop-down filter by grade or class. It covers the view in which it is placed. */
export function GradeTreeSelect({ onRef, onSelect }: Props) {
  const school = useGradeClasses();
  const [gradeId, setGradeId] = useState<Id>();
  const [chosenClass, setChosenClass] = useState<GradeClassNode>();
  const dropDown = useDropDown();
  useImperativeHandle(onRef, () => ({ _onShowTreeSelect: dropDown.toggle }));

  const grades = school.data?.children ?? [];
  const shownGrade = grades.find(({ id }) => id === gradeId) ?? grades[0]; // the first grade until one has been chosen
  const classes = shownGrade?.children ?? [];

  const chooseGrade = (id: Id) => {
    setGradeId(id);
    setChosenClass(undefined);
  };
  const confirm = () => {
    if (!shownGrade || classes.length === 0) return reset(); // a grade without classes can't be a filter
    dropDown.close();
    setGradeId(shownGrade.id);
    onSelect({
      classId: (chosenClass ? [chosenClass] : classes).map(({ id }) => id).join(),
      className: chosenClass?.name ?? '',
      gradeId: shownGrade.id,
      gradeName: shownGrade.name,
    });
  };
  const reset = () => {
    setGradeId(undefined);
    setChosenClass(undefined);
    dropDown.close();
    onSelect(everyClass);
  };

  return (
    <DropDown dropDown={dropDown} style={styles.panel}>
      <Loaded request={school} isSmall>
        {() => (
          <>
            <View style={styles.columns}>
              <ScrollView role="radiogroup" aria-label="年级" style={styles.grades}>
                {grades.map(({ id, name }) => (
                  <Row
                    key={id}
                    name={name}
                    isChosen={id === gradeId}
                    onPress={() => id !== gradeId && chooseGrade(id)}
                  />
                ))}
              </ScrollView>
              <ScrollView role="radiogroup" aria-label="班级" style={styles.classes}>
                {classes.map((each) => {
                  const isChosen = each.id === chosenClass?.id;
                  const choose = () => setChosenClass(isChosen ? undefined : each);
                  return <Row key={each.id} name={each.name} isChosen={isChosen} hasMark onPress={choose} />;
                })}
                {classes.length === 0 && <Empty emptyText="暂无数据" />}
              </ScrollView>
            </View>
            <View style={styles.buttons}>
              <Button type="secondary" title="重置" onPress={reset} style={styles.fill} />
              <Button title="确定" onPress={confirm} style={styles.fill} />
            </View>
          </>
        )}
      </Loaded>
    </DropDown>
  );
}

type RowProps = { name: string; isChosen: boolean; hasMark?: boolean; onPress: () => void };

const Row = ({ name, isChosen, hasMark, onPress }: RowProps) => (
  <Pressable role="radio" aria-checked={isChosen} onPress={onPress} style={styles.row}>
    <Text variant="p1" numberOfLines={1} color={isChosen ? 'accentText' : 'gray500'} style={styles.fill}>
      {name}
    </Text>
    {hasMark && isChosen && <Image source={commonImages.checkedFillIcon} style={styles.mark} />}
  </Pressable>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  panel: { height: 640 * unitWidth, maxHeight: '90%' },
  columns: { flex: 1, flexDirection: 'row' },
  grades: { flexGrow: 0, width: px(120), backgroundColor: themeColors.gray50 },
  classes: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: px(48), paddingHorizontal: px(16) },
  mark: { width: px(18), height: px(18) },
  buttons: { flexDirection: 'row', gap: px(12), padding: px(12) },
});

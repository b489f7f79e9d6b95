/*
 * Lets the user narrow attendance to classes in two linked columns. The selection itself belongs
 * to the parent: each press computes the next `ClassGrade` with `chooseLeft` or `toggleRight` and
 * hands it to `onChange`. The only local state is which row's contents the right column lists, so
 * that the list can outlive the selection.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckRow } from '#/components/choosing/CheckRow';
import { Loaded } from '#/components/requests/Loaded';
import { useGradeClasses } from '#/components/school/useGradeClasses';
import { ScrollView } from '#/kit';
import { px, themeColors } from '#/theme';
import { FilterSection } from './FilterSection';
import { ALL_GRADES, type ClassGrade, chooseLeft, rightRowsFor, toggleRight } from './selection';

type Props = { choice: ClassGrade; onChange: (choice: ClassGrade) => void };

/** Grades on the left. On the right the classes of the selected grade or, for "全部年级", all grades to select as a whole. */
export function ClassSection({ choice, onChange }: Props) {
  const tree = useGradeClasses();
  // Grades without classes are dropped, so every grade passed to `chooseLeft` has a first class to
  // tick. Until the tree arrives this is empty and the left column shows only "全部年级".
  const grades = (tree.data?.children ?? []).filter(({ children }) => children?.length > 0);
  // Unticking the last row on the right clears `choice.leftChecked`: `shownGrade` keeps the rows on the right.
  const [shownGrade, setShownGrade] = useState(choice.leftChecked);
  // `rightRowsFor` compares ids strictly, so the string `ALL_GRADES` never equals a numeric grade
  // id and falls through to the list of grades.
  const left = [{ id: ALL_GRADES, name: '全部年级' }, ...grades];

  return (
    <FilterSection title="选择班级:" isList>
      <View style={styles.columns}>
        <ScrollView style={styles.left}>
          {left.map(({ id, name }) => (
            <CheckRow
              key={id}
              title={name}
              isChecked={id === choice.leftChecked}
              onPress={() => {
                // Set even when the press clears the choice: pressing the selected grade 100 again
                // makes `leftChecked` 0, but its classes stay listed.
                setShownGrade(id);
                onChange(chooseLeft(choice, id, grades));
              }}
            />
          ))}
        </ScrollView>
        <ScrollView style={styles.right}>
          <Loaded request={tree} isSmall failure="发生错误">
            {() =>
              rightRowsFor(shownGrade, grades).map((row) => (
                <CheckRow
                  key={row.id}
                  title={row.name}
                  isChecked={choice.rightChecked[row.id] === true}
                  onPress={() => onChange(toggleRight(choice, row, grades))}
                />
              ))
            }
          </Loaded>
        </ScrollView>
      </View>
    </FilterSection>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', height: px(300), flexShrink: 1 },
  left: { flex: 1, backgroundColor: themeColors.gray50 },
  right: { flex: 1 },
});

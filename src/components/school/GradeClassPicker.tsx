import { type Ref, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Loaded } from '#/components/requests/Loaded';
import { Pressable, ScrollView, Sheet, type SheetHandle, SheetHeader, Text, useSheet } from '#/kit';
import type { GradeClassNode } from '#/services/requests/school';
import { unitWidth } from '#/theme';
import { firstClass, useGradeClasses } from './useGradeClasses';

type Node = Pick<GradeClassNode, 'id' | 'name'> & Partial<GradeClassNode>;
export type GradeClassChoice = { class: Node; grade: Node };

type Props = {
  ref?: Ref<SheetHandle>;
  /** Of the sheet. */
  id?: string;
  title?: string;
  /** Offers the full tree of the school. */
  isFull?: boolean;
  /** The class and the grade that are shown as chosen. */
  echoData?: Partial<GradeClassChoice>;
  /** Called once with the first class, when the grades have loaded: for screens that start with a class. */
  onInitClass?: (first?: GradeClassNode) => void;
  /** The class has an empty id when only a grade was chosen. */
  onConfirm?: (choice: GradeClassChoice) => void;
};

/** Compares ids as text, because a deep link passes them as text. */
const isSame = (one: Node, other: Node) => String(one.id) === String(other.id);

const nothing: Node = { id: '', instId: '', parentId: '', type: 2, name: '' };

/** A sheet with the grades at the left and the classes of the chosen one at the right. */
export function GradeClassPicker({
  ref,
  id,
  title = '请选内容',
  isFull = false,
  echoData = {},
  onInitClass,
  onConfirm,
}: Props) {
  const sheet = useSheet(ref);
  const request = useGradeClasses(isFull);
  const grades = request.data?.children ?? [];
  const hasGrades = grades.length > 0;
  const notifyFirstClass = useEffectEvent(() => onInitClass?.(firstClass(request.data)));
  // A layout effect, or the screen would be visible without a class for a moment.
  useLayoutEffect(() => {
    if (hasGrades) notifyFirstClass();
  }, [hasGrades]);

  // The user's choice counts until the screen passes another `echoData`.
  const passedIds = `${echoData.grade?.id} ${echoData.class?.id}`;
  const [pressed, setPressed] = useState<{ passedIds: string; choice?: GradeClassChoice }>({ passedIds });
  if (pressed.passedIds !== passedIds) setPressed({ passedIds });
  const { choice } = pressed;
  const grade = choice?.grade ?? echoData.grade ?? grades[0] ?? nothing;
  const classes = (grades.find((each) => isSame(each, grade)) ?? grades[0])?.children ?? [];
  const chosen = choice?.class ?? echoData.class ?? classes[0] ?? nothing;
  const choose = (next: GradeClassChoice) => setPressed({ passedIds, choice: next });

  const confirm = () => {
    sheet.current?.close();
    onConfirm?.({ class: chosen, grade });
  };

  return (
    <Sheet ref={sheet} id={id}>
      <SheetHeader title={title} onCancel={() => sheet.current?.close()} onConfirm={confirm} />
      <View style={styles.columns}>
        <Loaded request={request} isSmall>
          {() => (
            <>
              <ScrollView role="radiogroup" aria-label="年级">
                {grades.map((each) => (
                  <Row
                    key={each.id}
                    name={each.name}
                    isChosen={isSame(each, grade)}
                    onPress={() => choose({ grade: each, class: nothing })}
                  />
                ))}
              </ScrollView>
              <ScrollView role="radiogroup" aria-label="班级" style={styles.classes}>
                {classes.map((each) => (
                  <Row
                    key={each.id}
                    name={each.name}
                    isChosen={isSame(each, chosen)}
                    onPress={() => choose({ grade, class: each })}
                    hasMark
                  />
                ))}
                {classes.length === 0 && (
                  <Text color="gray300" style={styles.hint}>
                    请选择年级
                  </Text>
                )}
              </ScrollView>
            </>
          )}
        </Loaded>
      </View>
    </Sheet>
  );
}

type RowProps = { name: string; isChosen: boolean; hasMark?: boolean; onPress: () => void };

function Row({ name, isChosen, hasMark, onPress }: RowProps) {
  return (
    <Pressable role="radio" aria-checked={isChosen} style={styles.row} onPress={onPress}>
      {hasMark && (
        <Image source={isChosen ? commonImages.checkedFillIcon : commonImages.notCheckedFillIcon} style={styles.mark} />
      )}
      <Text variant="p1" numberOfLines={1} color={isChosen && !hasMark ? 'accentText' : 'gray500'} style={styles.name}>
        {name}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', height: 600 * unitWidth },
  classes: { backgroundColor: '#F7F9FF' },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 88 * unitWidth, paddingHorizontal: 30 * unitWidth },
  mark: { width: 36 * unitWidth, height: 36 * unitWidth, marginRight: 16 * unitWidth },
  name: { flexShrink: 1 },
  hint: { marginTop: 40 * unitWidth, textAlign: 'center' },
});

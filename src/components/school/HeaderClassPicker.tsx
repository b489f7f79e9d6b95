import { useRef } from 'react';
import { Image, StyleSheet } from 'react-native';
import { growthArchivesImages } from '#/assets/images/growthArchives';
import { Pressable, type SheetHandle, Text } from '#/kit';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { themeColors, unitWidth } from '#/theme';
import { GradeClassPicker } from './GradeClassPicker';
import { nameBeforeArrow } from './nameBeforeArrow';
import { useGradeClasses } from './useGradeClasses';

type Props = SelectedClass & { setClass: (chosen: SelectedClass) => void };

/** A screen's title: the class that staff look at. A tap lets them choose another. It starts with the school's first one. */
export function HeaderClassPicker({ classId, className, setClass }: Props) {
  const sheet = useRef<SheetHandle>(null);
  const { data: school } = useGradeClasses();
  // A link passes ids as text.
  const grade = school?.children?.find(({ children }) => children?.some(({ id }) => String(id) === String(classId)));
  const choose = ({ id, name }: { id: SelectedClass['classId']; name: string }) =>
    setClass({ classId: id, className: name });

  return (
    <>
      <Pressable hitSlop={{ top: 6, bottom: 6 }} onPress={() => sheet.current?.show()} style={styles.pill}>
        <Text variant="p1" numberOfLines={1} style={nameBeforeArrow}>
          {className || '选择班级'}
        </Text>
        <Image source={growthArchivesImages.DownPull} style={styles.arrow} />
      </Pressable>
      <GradeClassPicker
        ref={sheet}
        id="studentSelectClassDialog"
        title="选择一个班级"
        echoData={grade && { grade, class: { id: classId, name: className } }}
        onInitClass={(first) => first && classId === '' && choose(first)}
        onConfirm={(choice) => choice.class.id !== '' && choose(choice.class)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12 * unitWidth,
    height: 64 * unitWidth,
    maxWidth: 400 * unitWidth,
    paddingHorizontal: 30 * unitWidth,
    borderRadius: 32 * unitWidth,
    backgroundColor: themeColors.gray50,
  },
  arrow: { width: 16 * unitWidth, height: 16 * unitWidth },
});

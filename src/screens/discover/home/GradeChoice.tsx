import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon, Modal, Pressable, Text } from '#/kit';
import { discoverStorage } from '#/store/discoverStorage';
import { px, themeColors } from '#/theme';
import { gradeType } from '#/utils/codeTables';
import { GradePopup } from './GradePopup';
import { useIsStorageLoaded } from './useIsStorageLoaded';

/**
 * Shows at the page's edge for which grade a teacher sees the feed; a tap changes it. On a first visit the dialog opens by
 * itself.
 */
export function GradeChoice() {
  const { grade, setGrade } = discoverStorage();
  const [isOpen, setIsOpen] = useState(false);
  const isFirst = useIsStorageLoaded() && grade === 0;
  const choose = (next: number) => {
    setIsOpen(false);
    setGrade(next);
  };
  return (
    <>
      <Pressable aria-label={`年级 ${gradeType(grade)}`} onPress={() => setIsOpen(true)} style={styles.chip}>
        <Text variant="p4">{gradeType(grade)}</Text>
        <Icon name="caret-down-fill" size={px(10)} color={themeColors.gray300} />
      </Pressable>
      <Modal visible={isFirst || isOpen}>
        <GradePopup grade={grade} onChoose={choose} />
      </Modal>
    </>
  );
}

const styles = StyleSheet.create({
  chip: {
    position: 'absolute',
    right: 0,
    top: '50%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(4),
    height: px(44),
    paddingHorizontal: px(10),
    borderTopLeftRadius: px(22),
    borderBottomLeftRadius: px(22),
    backgroundColor: '#fff',
    boxShadow: '0 1px 6px rgba(0,0,0,.2)',
  },
});

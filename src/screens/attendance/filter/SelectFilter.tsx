/*
 * Collects changes to several filters in a draft and hands them over together on confirming.
 * `SelectFilter` provides the modal, and `Sections` inside it holds the draft, from which each
 * section gets its value and into which it writes its changes. Cancelling only calls
 * `cancelHandel`, so the caller never sees the draft.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Modal, SheetHeader } from '#/kit';
import { deviceHeight, px } from '#/theme';
import { ChipSection } from './ChipSection';
import { ClassSection } from './ClassSection';
import { MonthSection } from './MonthSection';
import { StaffSection } from './StaffSection';
import { type FilterSelection, noClasses } from './selection';

/** Which filters the sheet shows, and their current values. */
type Props = Partial<FilterSelection> & {
  isVisible: boolean;
  /**
   * These flags only decide which sections are drawn; the values of the others stay in the draft
   * as they came.
   */
  checkInTypeSelection?: boolean;
  checkInStateSelection?: boolean;
  applyTypeSelection?: boolean;
  filterDateSelection?: boolean;
  classGradeSelection?: boolean;
  personnelSelection?: boolean;
  /** Called with the values of all filters, also of those that aren't shown. */
  confirmHandel: (selection: FilterSelection) => void;
  /** Has to close the sheet. Also called after `confirmHandel`. */
  cancelHandel: () => void;
};

/** The sheet with the filters of the attendance lists. It starts with the current values each time it opens. */
export function SelectFilter({ isVisible, ...filter }: Props) {
  return (
    <Modal
      visible={isVisible}
      position="bottom"
      motion="drop"
      backdropColor="rgba(0,0,0,.7)"
      onClose={filter.cancelHandel}
    >
      <Sections {...filter} />
    </Modal>
  );
}

/**
 * Separate from `SelectFilter` so that the draft lives inside the modal's content. The defaults
 * apply to values that are undefined.
 */
function Sections({
  classGrade = noClasses,
  checkInType = 1,
  checkInState = 0,
  applyType = 1,
  filterDate,
  personnel = {},
  ...props
}: Omit<Props, 'isVisible'>) {
  // The props are read only when this component mounts. Later changes to them don't overwrite what
  // the user has chosen.
  const [selection, setSelection] = useState<FilterSelection>({
    classGrade,
    checkInType,
    checkInState,
    applyType,
    filterDate,
    personnel,
  });
  // Makes the change handler for one field. It updates from the latest draft, so changes to
  // different fields in quick succession are all kept.
  const set =
    <Field extends keyof FilterSelection>(field: Field) =>
    (value: FilterSelection[Field]) =>
      setSelection((before) => ({ ...before, [field]: value }));
  // The caller gets the selection first, and only then is the sheet told to close.
  const confirm = () => {
    props.confirmHandel(selection);
    props.cancelHandel();
  };

  // For staff, a first tap turns a missing entry into true and a second one into false. The id
  // then stays in `personnel`, so read it with `staffIdsOf`, which skips false entries.
  return (
    <View style={styles.sheet}>
      <SheetHeader onCancel={props.cancelHandel} onConfirm={confirm} />
      {props.checkInTypeSelection && (
        <ChipSection title="签到类型:" options={types} value={selection.checkInType} onChange={set('checkInType')} />
      )}
      {props.checkInStateSelection && (
        <ChipSection title="考勤状态:" options={states} value={selection.checkInState} onChange={set('checkInState')} />
      )}
      {props.applyTypeSelection && (
        <ChipSection title="申请类型:" options={kinds} value={selection.applyType} onChange={set('applyType')} />
      )}
      {props.filterDateSelection && <MonthSection month={selection.filterDate} onChange={set('filterDate')} />}
      {props.classGradeSelection && <ClassSection choice={selection.classGrade} onChange={set('classGrade')} />}
      {props.personnelSelection && (
        <StaffSection
          ticks={selection.personnel}
          onToggle={(id) =>
            setSelection(({ personnel: before, ...others }) => ({
              ...others,
              personnel: { ...before, [id]: !before[id] },
            }))
          }
        />
      )}
    </View>
  );
}

/**
 * The values start at 1 here, so they are written out instead of taken from the position.
 */
const types = [
  { title: '全部', value: 1 },
  { title: '入园', value: 2 },
  { title: '离园', value: 3 },
];
/**
 * The position is the value that is sent on: '迟到' is at index 3 and gets 3. Inserting or moving a
 * title changes the meaning of those after it.
 */
const states = ['全部', '已签到', '未签到', '迟到', '已签退', '未签退', '早退'].map((title, value) => ({
  title,
  value,
}));
const kinds = ['全部', '请假', '补卡'].map((title, value) => ({ title, value }));

const styles = StyleSheet.create({
  sheet: { maxHeight: 0.8 * deviceHeight, paddingBottom: px(12) },
});

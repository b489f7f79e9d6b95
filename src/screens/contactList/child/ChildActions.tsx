import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '#/components/navigation/routes';
import { useAction } from '#/components/requests/useAction';
import { type GradeClassChoice, GradeClassPicker } from '#/components/school/GradeClassPicker';
import { Button, type SheetHandle, toast } from '#/kit';
import { LeaveSchoolModal } from '#/screens/contactList/LeaveSchoolModal';
import { studentChangeClass, studentLeaveSchool } from '#/screens/contactList/requests/students';
import { hasPermission, onBackPressed } from '#/services/host';
import type { StudentDetail } from '#/services/requests/school';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';

/** The staff's buttons for a child: edit the record, leave the kindergarten, move to another class. */
export function ChildActions({ student: { id, classInfo } }: { student: StudentDetail }) {
  const navigation = useNavigation<Navigation<'ContactStack'>>();
  const [isLeaving, setIsLeaving] = useState(false);
  const classSheet = useRef<SheetHandle>(null);

  const leaving = useAction((reason: string) => studentLeaveSchool({ ids: [id], reason }), {
    success: '离园操作完成',
    closes: true,
  });
  const leave = async (reason: string) => {
    if ((await leaving.run(reason)) !== false) setIsLeaving(false);
  };
  const moving = useAction((newClassId: Id) => studentChangeClass({ students: [{ studentId: id, newClassId }] }), {
    success: '操作完成',
    // Goes back two screens: the one below shows the old class.
    closes: () => (navigation.getState().index > 0 ? navigation.pop(2) : onBackPressed(navigation)),
  });
  const move = ({ class: chosen }: GradeClassChoice) => {
    if (chosen.id === '') toast.middle('请选择班级');
    else if (String(chosen.id) === String(classInfo?.classId)) toast.middle('宝贝已在该班级');
    else void moving.run(chosen.id);
  };

  const canEdit = hasPermission('student_add');
  const canMove = hasPermission('student_batch_oper');
  if (!canEdit && !canMove) return null;
  return (
    <View style={styles.row}>
      {canEdit && (
        <Button
          type="secondary"
          width="28%"
          title="修改信息"
          onPress={() => navigation.navigate('AddEditStudentScreen', { studentId: id })}
        />
      )}
      {canMove && (
        <>
          <Button type="secondary" width="28%" title="离园" onPress={() => setIsLeaving(true)} />
          <Button type="secondary" width="28%" title="转班" onPress={() => classSheet.current?.show()} />
          <LeaveSchoolModal
            isOpen={isLeaving}
            isBusy={leaving.isBusy}
            onCancel={() => setIsLeaving(false)}
            onConfirm={(reason) => void leave(reason)}
          />
          <GradeClassPicker
            ref={classSheet}
            id="selectClassDialog"
            title="选择要转入的班级"
            isFull
            echoData={currentClass(classInfo)}
            onConfirm={move}
          />
        </>
      )}
    </View>
  );
}

const currentClass = (info: StudentDetail['classInfo']) =>
  info?.classId
    ? { grade: { id: info.gradeId, name: info.gradeName }, class: { id: info.classId, name: info.className } }
    : undefined;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly', paddingHorizontal: px(12), paddingBottom: px(16) },
});

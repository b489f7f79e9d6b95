/*
 * Shows a button that sends one reminder for a whole list of children. There is no selection: with
 * 12 children listed, one press sends 12 ids, and `type` tells which reminder it is.
 */
import { BottomBar } from '#/components/page/BottomBar';
import { useAction } from '#/components/requests/useAction';
import { Button } from '#/kit';
import { type ReviewStudentRow, sendNotice } from '#/screens/commBook/requests/reviews';
import type { Id } from '#/services/serviceAddresses';

type Props = { periodId: Id; type: 1 | 2; students: ReviewStudentRow[] };

/** Reminds the families of all children that are listed. */
export function RemindBar({ periodId, type, students }: Props) {
  const reminder = useAction(
    () => sendNotice({ periodId, studentIds: students.map(({ student_id }) => student_id), type }),
    { success: '发送成功' },
  );
  return (
    <BottomBar>
      <Button size="large" title="一键提醒" loading={reminder.isBusy} onPress={() => reminder.run()} />
    </BottomBar>
  );
}

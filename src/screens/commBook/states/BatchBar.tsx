/*
 * Shows the bar below a list of children that acts on the ticked ones. The ticks live in a store
 * shared with the rows; the bar derives the chosen children, the count and the "select all" state
 * from it. Depending on `batch`, the button opens the editor for all of them or sends their
 * reviews at once.
 */
import { useNavigation } from '@react-navigation/native';
import { useStore } from 'zustand';
import type { TickStore } from '#/components/choosing/ticks';
import type { Navigation } from '#/components/navigation/routes';
import { SelectAllBar } from '#/components/page/SelectAllBar';
import { useAction } from '#/components/requests/useAction';
import { Button, toast } from '#/kit';
import { batchSend, type ReviewStudentRow } from '#/screens/commBook/requests/reviews';
import type { Id } from '#/services/serviceAddresses';
import type { ReviewState } from './reviewStates';

type Props = {
  periodId: Id;
  batch: NonNullable<ReviewState['batch']>;
  students: ReviewStudentRow[];
  ticks: TickStore;
};

/** Writes one review for all ticked children, or sends their saved reviews. */
export function BatchBar({ periodId, batch, students, ticks }: Props) {
  const navigation = useNavigation<Navigation<'CommBookStack'>>();
  const ticked = useStore(ticks, ({ ids }) => ids);
  const byId = new Map(students.map((student) => [student.student_id, student]));
  // Ticked ids that are no longer in the list are dropped. With children 1, 2 and 3 and ticks 1, 2
  // and 9, two are chosen and `isAll` is false.
  const chosen = [...ticked].flatMap((id) => byId.get(id) ?? []);
  const isAll = chosen.length === students.length;
  const tick = (ids: Iterable<Id>) => ticks.setState({ ids: new Set(ids) });

  const sending = useAction(() => batchSend({ periodId, studentIds: chosen.map(({ student_id }) => student_id) }), {
    success: '发送成功',
    next: () => tick([]),
  });
  const send = () => (chosen.length > 0 ? void sending.run() : toast.middle('请选择需要发送的学生'));
  const write = () => {
    if (chosen.length === 0) return toast.middle('请先选择要点评的学生');
    const studentList = chosen.map(({ student_id: id, student_name: name, avatar }) => ({ id, name, avatar }));
    navigation.navigate('CommentBatchEditScreen', { studentList, periodId });
    // `studentList` was built before this, so the editor still gets the children although their
    // ticks are cleared.
    tick([]);
  };

  return (
    <SelectAllBar
      isAll={isAll}
      toggleAll={() => tick(isAll ? [] : byId.keys())}
      count={chosen.length > 0 && `已选${chosen.length}条`}
    >
      {batch === 'write' ? (
        <Button title="批量点评" onPress={write} />
      ) : (
        <Button title="批量发送" loading={sending.isBusy} onPress={send} />
      )}
    </SelectAllBar>
  );
}

import { useState } from 'react';
import { useStore } from 'zustand';
import { stillTicked, type TickStore } from '#/components/choosing/ticks';
import { navigate } from '#/components/navigation/navigate';
import { BottomBar } from '#/components/page/BottomBar';
import { useAction } from '#/components/requests/useAction';
import { Button, toast } from '#/kit';
import { LeaveSchoolModal } from '#/screens/contactList/LeaveSchoolModal';
import { studentChangeClass, studentLeaveSchool } from '#/screens/contactList/requests/students';
import type { Id } from '#/services/serviceAddresses';

type Props = { ticks: TickStore; onSuccess: () => void };

/**
 * The buttons for all ticked children: leave the kindergarten, or move to another class. Reads the ticks from the store itself,
 * so that a tick doesn't re-render the list.
 */
export function TeacherBatchAction({ ticks, onSuccess }: Props) {
  const selectedItem = [...useStore(ticks, ({ ids }) => ids)];
  const [isAsking, setIsAsking] = useState(false);
  const leaving = useAction(studentLeaveSchool, { success: '离园操作完成', blocksPage: true, next: onSuccess });
  const moving = useAction(
    (newClassId: Id) =>
      studentChangeClass({
        students: stillTicked(ticks, selectedItem).map((studentId) => ({ studentId, newClassId })),
      }),
    {
      confirms: { title: '提示', content: '调班后原班级的其他人动态不可见，调班后原班级的亲子任务，周计划不可见？' },
      success: '调班操作完成',
      next: onSuccess,
    },
  );
  const isBusy = leaving.isBusy || moving.isBusy;

  const askReason = () => (selectedItem.length > 0 ? setIsAsking(true) : toast.middle('你还没选择学生 ！'));
  const leave = (reason: string) => {
    setIsAsking(false);
    void leaving.run({ ids: selectedItem, reason });
  };
  const chooseClass = () => {
    if (selectedItem.length === 0) return toast.middle('你还没选择学生！');
    navigate('CommonStack', {
      screen: 'SelectClassScreen',
      params: { isFull: true, alone: true, callback: ([chosen]) => void (chosen && moving.run(chosen.id)) },
    });
  };

  const count = selectedItem.length > 0 ? `(${selectedItem.length})` : '';
  return (
    <>
      <BottomBar>
        <Button type="secondary" size="large" title={`离园${count}`} loading={isBusy} onPress={askReason} />
        <Button size="large" title={`调班${count}`} loading={isBusy} onPress={chooseClass} />
      </BottomBar>
      <LeaveSchoolModal isOpen={isAsking} onCancel={() => setIsAsking(false)} onConfirm={leave} />
    </>
  );
}

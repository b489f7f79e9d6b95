import { useState } from 'react';
import { useStore } from 'zustand';
import { stillTicked, type TickStore } from '#/components/choosing/ticks';
import { navigate } from '#/components/navigation/navigate';
import { BottomBar } from '#/components/page/BottomBar';
import { useAction } from '#/components/requests/useAction';
import { Button, toast } from '#/kit';
import { ReasonDialog } from '#/screens/contactList/ReasonDialog';
import { teacherChangeClass, teacherLeaveSchool } from '#/screens/contactList/requests/staff';
import type { Id } from '#/services/serviceAddresses';
import { platformTime } from '#/utils/platformTime';

type Props = { ticks: TickStore; onSuccess: () => void };

/**
 * The buttons for all ticked members of staff: resign, or teach other classes. Reads the ticks from the store itself, so that a
 * tick doesn't re-render the list.
 */
export function TeacherBatchAction({ ticks, onSuccess }: Props) {
  const selectedItem = [...useStore(ticks, ({ ids }) => ids)];
  const [isAsking, setIsAsking] = useState(false);
  const resigning = useAction(
    (reason: string) => teacherLeaveSchool({ ids: selectedItem, leaveTime: Math.floor(platformTime() / 1000), reason }),
    {
      blocksPage: true,
      next: (failures) => {
        showResult(failures);
        onSuccess();
      },
    },
  );
  const moving = useAction(
    (classIds: Id[]) => teacherChangeClass({ staff_ids: stillTicked(ticks, selectedItem), class_ids: classIds }),
    {
      confirms: {
        title: '提示',
        content: '若老师从原来的任教班级移出，则导致老师不能再看原来班级动态、亲子任务、宝贝信息等，确定删除？',
      },
      success: '调班操作完成',
      next: onSuccess,
    },
  );
  const isBusy = resigning.isBusy || moving.isBusy;

  const askReason = () => (selectedItem.length > 0 ? setIsAsking(true) : toast.middle('你还没选择老师 ！'));
  const resign = (reason: string) => {
    setIsAsking(false);
    void resigning.run(reason);
  };
  const chooseClasses = () => {
    if (selectedItem.length === 0) return toast.middle('你还没选择老师！');
    navigate('CommonStack', {
      screen: 'SelectClassScreen',
      params: { callback: (classes) => void moving.run(classes.map(({ id }) => id)) },
    });
  };

  const count = selectedItem.length > 0 ? `(${selectedItem.length})` : '';
  return (
    <>
      <BottomBar>
        <Button type="secondary" size="large" title={`离职${count}`} loading={isBusy} onPress={askReason} />
        <Button size="large" title={`新任教班级${count}`} loading={isBusy} onPress={chooseClasses} />
      </BottomBar>
      <ReasonDialog
        isOpen={isAsking}
        title="请选择离职原因"
        reasons={['工作琐碎没有发展', '工资待遇不满意', '家庭原因', '被解雇', '其他原因']}
        placeholder="请输入离职原因"
        onCancel={() => setIsAsking(false)}
        onConfirm={resign}
      />
    </>
  );
}

function showResult(failures: { name: string; reason: string }[]) {
  toast.hide(); // a message about the attempt before would hide this one
  if (failures.length === 0) return toast.middle('离职操作完成');
  const reasons = failures.map(({ name, reason }) => `${name}:${reason}`).join(',');
  toast.middle(`离职操作完成，${failures.length}个老师离职失败，${reasons}`, 6000);
}

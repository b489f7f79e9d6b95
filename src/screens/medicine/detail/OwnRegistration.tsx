import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import type { Navigation } from '#/components/navigation/routes';
import { BottomBar } from '#/components/page/BottomBar';
import { useAction } from '#/components/requests/useAction';
import { Button, type SheetHandle } from '#/kit';
import { type DoseRegistration, recallMedicineApi, remindParentApi } from '#/screens/medicine/requests';
import { isStaff, userStore } from '#/store/userStore';
import { CallParentsModal } from './CallParentsModal';
import { ReasonSheet } from './ReasonSheet';

/** The buttons for the side that created a registration, until the other side has decided. */
export function OwnRegistration({ registration: { id, student } }: { registration: DoseRegistration }) {
  const { replace } = useNavigation<Navigation<'MedicineStack'>>();
  const isOfStaff = userStore(isStaff);
  const reasons = useRef<SheetHandle>(null);
  const family = useRef<SheetHandle>(null);
  const recall = useAction((remark: string) => recallMedicineApi({ registrationId: id, remark }), {
    success: '已撤回',
    closes: true,
  });
  const reminder = useAction(() => remindParentApi({ registrationId: id }), { success: '已发送提醒' });
  return (
    <>
      <BottomBar>
        <Button {...plainButton} title="撤销" onPress={() => reasons.current?.show()} />
        <Button {...plainButton} title="编辑" onPress={() => replace('CreateScreen', { id })} />
        {isOfStaff && (
          <Button {...plainButton} title="提醒家长" loading={reminder.isBusy} onPress={() => reminder.run()} />
        )}
        {isOfStaff && <Button {...plainButton} title="呼叫家长" onPress={() => family.current?.show()} />}
      </BottomBar>
      <ReasonSheet ref={reasons} id="recallModal" title="选择撤回原因" onConfirm={recall.run} />
      {isOfStaff && <CallParentsModal ref={family} studentId={student.id} />}
    </>
  );
}

const plainButton = { type: 'secondary', bordered: false, width: '100%' } as const;

import { useRef } from 'react';
import { navigate } from '#/components/navigation/navigate';
import { BottomBar } from '#/components/page/BottomBar';
import { checkUnchanged, type Reloadable } from '#/components/requests/checkUnchanged';
import { useAction } from '#/components/requests/useAction';
import { Button, type SheetHandle } from '#/kit';
import { approveMedicineApi, type DoseRegistration } from '#/screens/medicine/requests';
import { isStaff, userStore } from '#/store/userStore';
import { ReasonSheet } from './ReasonSheet';

type Props = {
  registration: DoseRegistration;
  request: Reloadable<DoseRegistration>;
};

/** Accepts or refuses what the other side has registered. A parent accepts by signing. */
export function Decision({ registration, request }: Props) {
  const isOfStaff = userStore(isStaff);
  const reasons = useRef<SheetHandle>(null);
  const decide = async (status: 1 | 2, remark: string, signUrl?: string) => {
    await checkUnchanged(request, medicineOf);
    await approveMedicineApi({ registrationIds: [registration.id], status, remark, signUrl });
  };
  const done = { success: '审核完成', closes: true };
  const acceptance = useAction((signUrl?: string) => decide(1, '', signUrl), {
    ...done,
    ...(isOfStaff && { confirms: { title: '提示', content: '确认接受家长委托？' } }),
  });
  const refusal = useAction((reason: string) => decide(2, reason), done);

  const accept = () => {
    if (isOfStaff) return void acceptance.run();
    const update = (signUrl: string) => void acceptance.run(signUrl);
    navigate('CommonStack', { screen: 'SignatureScreen', params: { title: '家长签名', update } });
  };
  const isBusy = acceptance.isBusy || refusal.isBusy;
  return (
    <>
      <BottomBar>
        <Button size="large" type="secondary" title="拒绝" loading={isBusy} onPress={() => reasons.current?.show()} />
        <Button size="large" title="同意" loading={isBusy} onPress={accept} />
      </BottomBar>
      <ReasonSheet ref={reasons} id="approveModal" title="选择拒绝原因的" onConfirm={refusal.run} />
    </>
  );
}

/** The fields that the user agrees to. */
const medicineOf = ({ student, doseTime, describe, imageList, remark }: DoseRegistration) => ({
  childId: student.id,
  doseTime,
  describe,
  imageList,
  remark,
});

import { useState } from 'react';
import { navigate } from '#/components/navigation/navigate';
import { refuseAsChanged } from '#/components/requests/checkUnchanged';
import { useAction } from '#/components/requests/useAction';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { doseStatus } from '#/screens/medicine/doseStatus';
import {
  createMedicineApi,
  latestMedicineApi,
  medicineDetailApi,
  updateMedicineApi,
} from '#/screens/medicine/requests';
import { Analytics } from '#/services/analytics/Analytics';
import type { Id } from '#/services/serviceAddresses';
import { useTime } from '#/services/useTime';
import { isStaff, userStore } from '#/store/userStore';
import { isTeacher } from '#/utils/build';
import { copyRegistration, emptyForm, formOf, problemOf, type RegistrationForm } from './registrationForm';

/** The form to create a registration or, with `id`, to change it. Staff send it at once, parents sign it first. */
export function useRegistration(id?: Id) {
  const isOfStaff = userStore(isStaff);
  const childId = userStore((user) => user.studentId);
  const [isUploading, setIsUploading] = useState(false);
  useTime((now) => Math.floor(now / 60_000)); // re-renders each minute: the chosen time may pass

  const send = ({ doseTime, describe, remark, status: _, ...form }: RegistrationForm, signUrl?: string) => {
    const dose = { ...form, doseTime: doseTime ?? 0, describe: describe.trim(), remark: remark.trim(), signUrl };
    if (id) return updateMedicineApi({ ...dose, registrationId: id });
    return createMedicineApi(isOfStaff ? dose : { ...dose, studentId: childId });
  };
  const askForSignature = async (form: RegistrationForm) => {
    // Checked first: otherwise the parent would sign, and then be refused.
    if (form.status !== doseStatus.waiting) refuseAsChanged('该登记已处理，不能再修改');
    Analytics.track('takemedicine_submit_click');
    const update = (signUrl: string) => void sending.run(form, signUrl);
    navigate('CommonStack', { screen: 'SignatureScreen', params: { title: '家长签名', update } });
    return false as const;
  };
  const done = { success: id ? '修改成功' : '提交成功', closes: true };
  const { checkUnchanged, ...registration } = useRecordForm({
    ...done,
    empty: emptyForm,
    record: id ? { question: medicineDetailApi, args: [{ registrationId: id }], read: formOf } : undefined,
    check: (form) => problemOf(form, isOfStaff),
    save: isOfStaff ? send : askForSignature,
    unsaved: '服药登记尚未提交',
    isUploading,
  });
  const sendSigned = async (form: RegistrationForm, signUrl: string) => {
    if (id) await checkUnchanged(); // it may have changed while the parent was signing
    await send(form, signUrl);
  };
  const sending = useAction(sendSigned, { ...done, creates: !id });

  const { form, change, isChanged } = registration;
  const fetchLast = async () => {
    if (!isTeacher) Analytics.track('takemedicine_importLast_click');
    const { last } = await latestMedicineApi({ studentId: childId });
    if (last) change((now) => copyRegistration(last, form, now));
    return { last };
  };
  const importing = useAction(fetchLast, {
    success: ({ last }) => (last ? '' : '暂无数据'),
    ...(isChanged && { confirms: { title: '提示', content: '上次的登记会替换已填写的内容，确定导入吗？' } }),
  });

  return {
    ...registration,
    isOfStaff,
    isBusy: registration.isBusy || sending.isBusy || isUploading,
    setIsUploading,
    importLast: () => importing.run(),
  };
}

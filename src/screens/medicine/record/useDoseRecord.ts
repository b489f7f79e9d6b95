import { useState } from 'react';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { finishMedicineApi } from '#/screens/medicine/requests';
import type { Id } from '#/services/serviceAddresses';

const empty = { doseTime: 0, remark: '', imageList: [] as string[] };

/**
 * The state of a `DoseRecordForm`, for one dose or several; `submit` sends it and closes the page. `onFailure` runs after a
 * failure, before the user can try again.
 */
export function useDoseRecord(registrationIds: readonly Id[], onFailure?: () => Promise<void>) {
  const [isUploading, setIsUploading] = useState(false);
  const { form, change, submit, isBusy } = useRecordForm({
    empty,
    check: ({ doseTime }) => (doseTime ? undefined : '你未选择服药时间'),
    save: async (record) => {
      try {
        await finishMedicineApi({ ...record, remark: record.remark.trim(), registrationIds });
      } catch (error) {
        await onFailure?.();
        throw error;
      }
    },
    unsaved: '服药记录尚未提交',
    isUploading,
    success: '提交成功',
    closes: true,
  });
  return { form, change, submit, isBusy: isBusy || isUploading, setIsUploading };
}

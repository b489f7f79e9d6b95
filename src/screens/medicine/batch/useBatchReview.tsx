import { latestOf, type Reloadable, refuseAsChanged } from '#/components/requests/checkUnchanged';
import { useAction } from '#/components/requests/useAction';
import { confirm, prompt, Text, toast } from '#/kit';
import { type DoseListItem, reviewMedicineApi } from '#/screens/medicine/requests';
import type { Id } from '#/services/serviceAddresses';
import { namesText } from './namesText';
import { tickOf } from './tickOf';

/**
 * Accepts or refuses the chosen registrations together, after a dialog that names their children. First calls `reload` for the
 * latest list, and sends nothing if a registration has changed since the user saw it.
 */
export function useBatchReview(
  chosen: readonly DoseListItem[],
  reload: Reloadable<readonly DoseListItem[]>['reload'],
  onDone: () => void,
) {
  const review = async (decision: Parameters<typeof reviewMedicineApi>[0]) => {
    const latestTicks = new Set((await latestOf(reload)).map(tickOf));
    const changed = chosen.filter((dose) => !latestTicks.has(tickOf(dose))).map(({ name }) => name);
    if (changed.length > 0) refuseAsChanged(`${changed.join('、')}的服药登记已有变动，请核对后再操作`);
    return reviewMedicineApi(decision);
  };
  const sending = useAction(review, { success: '处理成功！', next: onDone });
  const registrationIds = chosen.map(({ id }): Id => id);
  const { names, total } = namesText(chosen.map(({ name }) => name));
  const content = (
    <Text variant="p2" textAlign="center">
      委托名单:{names}
      <Text variant="p2" color="accentText">
        {total}
      </Text>
    </Text>
  );
  return {
    isBusy: sending.isBusy,
    accept: () =>
      confirm({
        title: '确认接受家长委托',
        content,
        confirmText: '确认',
        onConfirm: () => sending.run({ registrationIds, status: 1, remark: null }),
      }),
    refuse: () =>
      prompt({
        title: '确认驳回家长委托？',
        content,
        confirmText: '确认',
        placeholder: '请填写驳回理由',
        rows: 3,
        maxLength: 500,
        onConfirm: (remark) => {
          if (remark.trim()) return sending.run({ registrationIds, status: 2, remark });
          toast.middle('请填写拒绝原因！');
          return false;
        },
      }),
  };
}

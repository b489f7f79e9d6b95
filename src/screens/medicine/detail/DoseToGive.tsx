import { BottomBar } from '#/components/page/BottomBar';
import { useAction } from '#/components/requests/useAction';
import { Button } from '#/kit';
import { DoseRecordForm } from '#/screens/medicine/record/DoseRecordForm';
import { useDoseRecord } from '#/screens/medicine/record/useDoseRecord';
import { type DoseRegistration, deleteMedicineApi } from '#/screens/medicine/requests';
import { hasPermission } from '#/services/host';
import { themeColors } from '#/theme';
import { DetailPage } from './DetailPage';

/** For staff: a registration whose dose must still be given, with the form to record it. */
export function DoseToGive({ registration }: { registration: DoseRegistration }) {
  const { submit, isBusy, ...record } = useDoseRecord([registration.id]);
  const removal = useAction(() => deleteMedicineApi(registration.id), {
    confirms: { title: '提示', content: '是否删除该条记录?' },
    success: '删除成功',
    closes: true,
  });
  return (
    <>
      <DetailPage registration={registration}>
        <DoseRecordForm {...record} hasPictures />
      </DetailPage>
      {hasPermission('dose_submit') && (
        <BottomBar>
          <Button size="large" title="确认服药" loading={isBusy} onPress={submit} />
          <Button size="large" title="删除" style={danger} onPress={() => removal.run()} />
        </BottomBar>
      )}
    </>
  );
}

const danger = { backgroundColor: themeColors.dangerColor };

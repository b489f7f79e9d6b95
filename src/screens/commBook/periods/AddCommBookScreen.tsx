import dayjs from 'dayjs';
import type { ScreenProps } from '#/components/navigation/routes';
import { useConfirm } from '#/components/navigation/useConfirm';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { useRequest } from '#/components/requests/useRequest';
import { pickTerm } from '#/components/school/pickTerm';
import { Button, ListRow, ListSection, pickDate, ScrollView, Text } from '#/kit';
import { createPeriod, getClassLastStatistics, getSemesterList } from '#/screens/commBook/requests/periods';
import { idOf, isCurrent, optionOf } from '#/screens/commBook/useTerm';
import { quiet } from '#/services/question';
import type { Id } from '#/services/serviceAddresses';
import { useOpeningTime } from '#/services/useToday';
import { px, themeColors } from '#/theme';

const findLatestPeriod = quiet(getClassLastStatistics);

/**
 * Creates a new period. By default it lasts from the first to the last day of this month. If it overlaps with the class's latest
 * period, the user is asked first.
 */
export function AddCommBookScreen({ route }: ScreenProps<'CommBookStack', { classId: Id }>) {
  const { classId = '' } = route.params ?? {};
  const opening = dayjs(useOpeningTime());
  const ask = useConfirm();
  const terms = useRequest(getSemesterList, []);
  const termOf = (id: string) => terms.data?.find((term) => idOf(term) === id) ?? terms.data?.find(isCurrent);

  const { form, change, submit, isBusy } = useRecordForm({
    empty: {
      startDate: opening.startOf('month').format('YYYY-MM-DD'),
      endDate: opening.endOf('month').format('YYYY-MM-DD'),
      termId: '',
    },
    check: ({ termId }) => (termOf(termId) ? undefined : '请选择学期'),
    save: async ({ startDate, endDate, termId }) => {
      const { year = '', type = '' } = termOf(termId) ?? {};
      const name = [startDate, endDate].map((date) => date.replaceAll('-', '.')).join('至');
      // If the latest period can't be loaded, nothing is asked: a new one doesn't depend on it.
      const latestPeriod = await findLatestPeriod({ classId }).catch(() => undefined);
      const { name: latest, start_date = '', end_date = '' } = latestPeriod ?? {};
      const isOverlapping = startDate <= end_date && endDate >= start_date;
      const content = `所选时间内已有“${latest}”，仍要新建一期吗？`;
      if (isOverlapping && !(await ask({ title: '提示', content }))) return false;
      return createPeriod({ name, classId, startDate, endDate, year, type });
    },
    unsaved: '联系册尚未创建',
    success: '创建成功',
    closes: true,
  });
  const term = termOf(form.termId);

  const pickDay = async (field: 'startDate' | 'endDate', title: string, minimum: dayjs.Dayjs) => {
    const day = await pickDate({ title, value: dayjs(form[field]).toDate(), minimum: minimum.toDate() });
    if (day) change({ [field]: dayjs(day).format('YYYY-MM-DD') });
  };
  const chooseTerm = async () => {
    const chosen = await pickTerm((terms.data ?? []).map(optionOf), term ? idOf(term) : '');
    if (chosen) change({ termId: String(chosen.value) });
  };

  return (
    <Container backgroundColor={themeColors.gray50}>
      <Loaded request={terms}>
        {() => (
          <>
            <ScrollView>
              <ListSection>
                <ListRow
                  title="开始时间"
                  value={form.startDate}
                  onPress={() => pickDay('startDate', '开始时间', opening.subtract(1, 'year'))}
                />
                <ListRow
                  title="结束时间"
                  value={form.endDate}
                  onPress={() => pickDay('endDate', '结束时间', dayjs(form.startDate))}
                />
                <ListRow title="选择学期" value={term?.term_name} onPress={chooseTerm} />
              </ListSection>
              {term && (
                <Text variant="p3" color="gray300" style={{ margin: px(16) }}>
                  你所选的学期的时间为：{term.start_date} ~ {term.end_date}，请保证开始时间和结束时间均在该时间段内。
                </Text>
              )}
            </ScrollView>
            <BottomBar>
              <Button size="large" title="确定" loading={isBusy} onPress={submit} />
            </BottomBar>
          </>
        )}
      </Loaded>
    </Container>
  );
}

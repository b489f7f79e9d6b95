import dayjs from 'dayjs';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WeekStrip } from '#/components/controls/WeekStrip';
import { PictureGrid } from '#/components/media/upload/PictureGrid';
import { usePictureEditing } from '#/components/media/upload/usePictureEditing';
import type { ScreenProps } from '#/components/navigation/routes';
import { useUnsavedChanges } from '#/components/navigation/useUnsavedChanges';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { overwriteQuestion } from '#/components/requests/useRecordForm';
import { Card, confirm, Empty, KeyboardScrollView, toast } from '#/kit';
import { changeDay, editPlan, formOf, isFilled, mergePlans, type Plan, problemOf } from '#/screens/weeklyPlan/plan';
import { getWeeklyPlan, type PlanActivity, updateWeeklyPlan } from '#/screens/weeklyPlan/requests';
import { positionInWeek, weekLabel } from '#/screens/weeklyPlan/week';
import { Analytics } from '#/services/analytics/Analytics';
import { openingDay } from '#/services/useToday';
import { px, themeColors } from '#/theme';
import { askToReplace } from './askToReplace';
import { DayEditor } from './DayEditor';
import { SaveBar } from './SaveBar';
import { usePlanEditing } from './usePlanEditing';
import { usePlanMenu } from './usePlanMenu';

type Params = { currentDate: string };

/** Where staff write the plan of a class for a week: texts for each day, or pictures for the whole week. */
export function EditScreen({ route }: ScreenProps<'WeeklyPlanStack', Params>) {
  const { currentDate } = route.params ?? {};
  const [date, setDate] = useState(() => openingDay(currentDate));
  const { startDate, dayIndex } = positionInWeek(date);
  const pictures = usePictureEditing({ module: 'weeklyPlan', max: 9 }, (edit) =>
    editing.update((now) => ({ ...now, pictures: edit(now.pictures) })),
  );
  const { isUploading } = pictures;
  const editing = usePlanEditing(startDate, { isUploading });
  const { classId, stored, plan, version, isChanged, isChangedElsewhere, update, setSaved } = editing;
  usePlanMenu(editing, date);
  useUnsavedChanges(isChanged || isUploading, '活动尚未保存');

  const { fetchAnswer } = useAnswerCache();
  const send = async (edited: Plan, nextDay?: string) => {
    const latest = editPlan(await fetchAnswer(getWeeklyPlan, { startDate, classId }));
    const { plan: merged, hasConflicts } = mergePlans(edited, editing.saved ?? edited, latest);
    if (hasConflicts && !(await confirm(overwriteQuestion))) return false;
    await updateWeeklyPlan(formOf(merged, { classId, startDate }));
    setSaved(merged);
    return { nextDay };
  };
  const saving = useAction(send, {
    success: '保存成功',
    blocksPage: true,
    // Pictures are for the whole week: the screen can close, unless another week has unsaved changes.
    closes: plan?.type === 2 && !isChangedElsewhere,
    next: ({ nextDay }) => nextDay && setDate(nextDay),
  });

  const save = (nextDay?: string) => {
    Analytics.track('activity_save_click');
    if (!plan) return;
    const problem = plan.type === 2 && isUploading ? '图片还在上传，请稍候' : problemOf(plan);
    if (problem) toast.middle(problem);
    else void saving.run(plan, nextDay);
  };
  const saveAndShowNextDay = () => {
    Analytics.track('activity_saveandnext_click');
    save(dayjs(date).add(1, 'day').format('YYYY-MM-DD'));
  };
  const copyDay = async () => {
    Analytics.track('activity_copyprevday_click');
    const day = plan?.days[dayIndex] ?? [];
    if (plan && isFilled({ ...plan, days: [day] }) && !(await askToReplace('当天'))) return;
    update((now) => changeDay(now, dayIndex, () => now.days[dayIndex - 1] ?? []));
  };
  const changeActivities = useCallback(
    (change: (activities: PlanActivity[]) => PlanActivity[]) => update((now) => changeDay(now, dayIndex, change)),
    [update, dayIndex],
  );

  return (
    <Container backgroundColor={themeColors.gray50}>
      <WeekStrip selectedDate={date} title={weekLabel(date)} hasDays={(plan?.type ?? 1) === 1} onChangeDate={setDate} />
      <View style={{ flex: 1 }}>
        {plan ? (
          <KeyboardScrollView key={`${version} ${dayIndex}`}>
            {plan.type === 0 && <Empty emptyText="本周没有活动" paddingTop="x10" />}
            {plan.type === 1 && plan.days.length === 7 && (
              <DayEditor activities={plan.days[dayIndex] ?? []} onChange={changeActivities} />
            )}
            {plan.type === 2 && (
              <Card style={styles.pictures}>
                <PictureGrid photos={plan.pictures} editing={pictures} />
              </Card>
            )}
          </KeyboardScrollView>
        ) : (
          <Loaded request={stored}>{() => <Empty emptyText="本周没有活动" />}</Loaded>
        )}
      </View>
      {(plan || stored.isLoading) && (
        <SaveBar
          plan={plan}
          dayIndex={dayIndex}
          isSaving={saving.isBusy}
          onSave={() => save()}
          onCopyDay={copyDay}
          onSaveAndNext={saveAndShowNextDay}
        />
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  pictures: { margin: px(12) },
});

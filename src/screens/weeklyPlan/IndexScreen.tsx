import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { WeekStrip } from '#/components/controls/WeekStrip';
import type { ScreenProps } from '#/components/navigation/routes';
import { BarAction } from '#/components/page/BarAction';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { Loaded } from '#/components/requests/Loaded';
import { deletion, useAction } from '#/components/requests/useAction';
import { Button, Empty, ScrollView } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { hasPermission, type Permission } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';
import { useDay } from '#/services/useToday';
import { isStaff, userStore } from '#/store/userStore';
import { useWeeklyPlanStore } from '#/store/useWeeklyPlanStore';
import { px, themeColors } from '#/theme';
import { PlanView } from './PlanView';
import { readPlan } from './plan';
import { deleteWeeklyPlan } from './requests';
import { useClassPlan } from './useClassPlan';
import { positionInWeek, weekLabel } from './week';

/** What a class does in a week. Staff choose the class, and write, change and delete its plans from here. */
export function IndexScreen({ route, navigation }: ScreenProps<'WeeklyPlanStack', { date: string }>) {
  const [date, setDate] = useDay(route.params?.date);
  const { startDate, dayIndex } = positionInWeek(date);
  const stored = useClassPlan(startDate);
  const { id, type } = stored.data ?? {};
  const plan = readPlan(stored.data ?? {});
  const may = usePermissions();

  // The type of the last plan that has loaded, so that the days don't disappear while the next week loads.
  const [shownType, setShownType] = useState<number>(1);
  if (stored.data && plan.type !== shownType) setShownType(plan.type);

  useEffect(() => {
    if (id) Analytics.track('activity_homepage', { publishMethod: type === 1 ? '文字版本' : '图片版本' });
  }, [id, type]);

  const openEditor = (event: string) => {
    Analytics.track(event);
    navigation.navigate('EditScreen', { currentDate: date });
  };

  return (
    <Container backgroundColor={themeColors.gray50}>
      <WeekStrip selectedDate={date} title={weekLabel(date)} hasDays={shownType === 1} onChangeDate={setDate} />
      <View style={{ flex: 1 }}>
        <Loaded request={stored}>
          {() => (
            <>
              <ScrollView key={date}>
                {plan.type === 0 ? (
                  <View style={styles.none}>
                    <View style={{ height: px(180) }}>
                      <Empty emptyText="本周没有活动" />
                    </View>
                    {may.add && (
                      <Button type="secondary" title="新建活动" onPress={() => openEditor('activity_create_click')} />
                    )}
                  </View>
                ) : (
                  <PlanView plan={plan} dayIndex={dayIndex} />
                )}
              </ScrollView>
              {plan.type !== 0 && (may.edit || may.delete) && (
                <BottomBar>
                  {may.edit && (
                    <BarAction
                      icon={commonImages.editIcon}
                      title="编辑"
                      onPress={() => openEditor('activity_edit_click')}
                    />
                  )}
                  {may.delete && id && <DeleteButton key={id} id={id} />}
                </BottomBar>
              )}
            </>
          )}
        </Loaded>
      </View>
    </Container>
  );
}

function DeleteButton({ id }: { id: Id }) {
  const removal = useAction(deleteWeeklyPlan, { confirms: deletion, success: '删除成功' });
  return <BarAction icon={commonImages.deleteIcon} title="删除" onPress={() => removal.run(id)} />;
}

function usePermissions() {
  const isOfStaff = userStore(isStaff);
  const hasClass = useWeeklyPlanStore((state) => state.classId !== '');
  const may = (code: Permission) => isOfStaff && hasClass && hasPermission(code);
  return { add: may('week_plan_add'), edit: may('week_plan_edit'), delete: may('week_plan_del') };
}

const styles = StyleSheet.create({
  none: { alignItems: 'center', gap: px(12), paddingTop: px(40) },
});

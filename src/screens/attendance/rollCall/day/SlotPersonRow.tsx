import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { useAction } from '#/components/requests/useAction';
import { useAnswerCache } from '#/components/requests/useAnswerCache';
import { Avatar, Button, Pressable, Tag, Text, toast } from '#/kit';
import { cancelCheckIn, getDailyStudentList, getDailyTeacherList } from '#/screens/attendance/requests/checkIn';
import { undoLeaveApply } from '#/screens/attendance/requests/leave';
import type { CheckInSlot, Role, SlotPerson } from '#/screens/attendance/requests/types';
import { hasPunched, kindOf, withoutCall } from '#/screens/attendance/rollCall/slots';
import { wordsOf } from '#/screens/attendance/rollCall/words';
import { hairlineWidth, px, themeColors } from '#/theme';
import { checkInSourceFilter } from '#/utils/codeTables';

/** All rows of the day have this height, so that a long list knows the position of each row. */
export const SLOT_ROW_HEIGHT = px(60);

type Props = { person: SlotPerson; slot: CheckInSlot; role: Role; day: string };

/** The status of one person in a slot, with the buttons for the roll call and for a leave. */
export function SlotPersonRow(props: Props) {
  const { person, slot, role, day } = props;
  const { userId, name, avatar, sourceType, machineType, attendTime } = person;
  const navigation = useNavigation<Navigation<'AttendanceStack'>>();
  const openCalendar = () => navigation.navigate('PersonalDetailsScreen', { userId, userType: role, date: day, name });

  return (
    <View style={styles.row}>
      <Pressable onPress={openCalendar} style={styles.person}>
        <Avatar uri={avatar} size={px(40)} fallback={commonImages.babyHeaderIcon} />
        <View style={styles.texts}>
          <Text variant="p1" numberOfLines={1}>
            {name}
          </Text>
          <Text variant="p4" color="gray300" numberOfLines={1}>
            {hasPunched(person)
              ? `${checkInSourceFilter(sourceType, machineType)} ${attendTime}`
              : `未${wordsOf[kindOf(slot)].sign}`}
          </Text>
        </View>
      </Pressable>
      <RollCall {...props} />
      {role === 2 && <Leave person={person} day={day} />}
    </View>
  );
}

/** The button that calls the roll for a person without a punch, or cancels that roll call. */
function RollCall({ person, slot, role, day }: Props) {
  const { userId, name, avatar, className, recordId } = person;
  const navigation = useNavigation<Navigation<'AttendanceStack'>>();
  const { updateCache } = useAnswerCache();
  const cancelling = useAction(() => cancelCheckIn({ cancelRecordIds: [recordId], date: day }), {
    confirms: { title: '提示', content: `确认取消${name}宝贝签到,同时也会清除考勤记录！`, confirmText: '确认' },
    success: '取消成功',
    // Changes only this row, so that the list isn't reloaded and its open slots stay open.
    updatesCache: () =>
      updateCache(role === 2 ? getDailyStudentList : getDailyTeacherList, (each) => withoutCall(each, recordId)),
  });
  if (person.isLeave === 1)
    return (
      <View>
        <Tag text="已请假" kind={hasPunched(person) ? 'grey' : 'primary'} />
      </View>
    );
  if (person.sourceType === CALLED)
    return (
      <Button
        key="cancel"
        size="small"
        type="secondary"
        title={
          <Text variant="p2" color="gray400">
            取消点名
          </Text>
        }
        style={styles.cancel}
        onPress={() => void cancelling.run()}
      />
    );
  if (hasPunched(person)) return null;

  const call = () =>
    navigation.navigate('SubmitRollCallScreen', {
      checkInType: kindOf(slot),
      curDate: day,
      curTime: slot.signTime,
      curPeriodScope: [slot.startTime, slot.endTime],
      requestParams: { checkUserId: userId, checkUserRole: role, timeSlotNum: slot.timeSlotNum },
      userInfo: { userId, name, avatar, className },
    });
  return <Button key="call" size="small" title="点名" onPress={call} />;
}

/** The `sourceType` of a roll call. */
const CALLED = 4;

/** The button that enters a leave for a child on that day, or cancels it. */
function Leave({ person: { userId, name, isLeave, leaveId }, day }: Pick<Props, 'person' | 'day'>) {
  const navigation = useNavigation<Navigation<'AttendanceStack'>>();
  const cancelling = useAction(() => undoLeaveApply({ id: leaveId }), {
    confirms: { title: '提示', content: `确认取消${name}宝贝的请假吗`, confirmText: '确认' },
    success: '销假成功',
  });
  if (isLeave === 1) {
    const cancel = () => (leaveId ? void cancelling.run() : toast.bottom('缺少请假单信息'));
    return <Button key="cancel" size="small" type="secondary" title="销假" onPress={cancel} />;
  }
  const apply = () => navigation.navigate('LeaveCreateScreen', { leaveUser: [userId], dateSelectorVal: day });
  return <Button key="apply" size="small" type="secondary" title="请假" onPress={apply} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    height: SLOT_ROW_HEIGHT,
    paddingHorizontal: px(16),
    borderTopWidth: hairlineWidth,
    borderColor: themeColors.gray50,
    backgroundColor: '#fff',
  },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px(12) },
  texts: { flex: 1, gap: 2 },
  cancel: { borderColor: themeColors.gray200 },
});

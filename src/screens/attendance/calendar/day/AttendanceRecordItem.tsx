import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { push } from '#/components/navigation/navigate';
import { Button, Pressable, Tag, Text } from '#/kit';
import type { AttendanceRecord, Role } from '#/screens/attendance/requests/types';
import { hasPermission } from '#/services/host';
import type { Id } from '#/services/serviceAddresses';
import { isStaff, isUser, userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { PunchRecordItem } from './PunchRecordItem';
import { actionFor, resultOf } from './result';

type Props = {
  recordsItem: AttendanceRecord;
  /** The person and the day that the record belongs to. */
  curUserRole: Role;
  curUserId: Id;
  curDate: string;
};

/** One expected punch of a person's day: its result, and the button to apply for a fill-card or to correct the result. */
export const AttendanceRecordItem = memo(function AttendanceRecordItem({
  recordsItem: record,
  curUserRole,
  curUserId,
  curDate,
}: Props) {
  const isOfStaff = userStore(isStaff);
  const isOwn = userStore(isUser(curUserId)) && curUserRole === 1; // a child can have the same id
  const { accessSign, workTime, name, status, timeSlotNum } = record;
  const result = resultOf(record);
  const action = actionFor(record, {
    isStaff: isOfStaff,
    isOwn,
    mayModify: () => hasPermission('attendance_modify'),
  });

  const openFillCardForm = () =>
    push('AttendanceStack', {
      screen: 'FillCardCreateScreen',
      params: { fillCardTime: workTime, fillCardDate: curDate },
    });
  const openCorrection = () =>
    push('AttendanceStack', {
      screen: 'ModifyResultsScreen',
      params: { modifyUser: curUserId, modifyRole: curUserRole, curDate, workTime, name, status, timeSlotNum },
    });

  return (
    <View style={styles.step}>
      <View style={styles.dot} />
      {accessSign === 1 && <View style={styles.line} />}
      <View style={styles.head}>
        <Text variant="p2">
          {['下课时间', '上课时间'][accessSign] ?? '-'}:{workTime}
        </Text>
        {result && (
          <View>
            <Tag text={result.text} color={result.color} />
          </View>
        )}
        {action === 'correction' && (
          <View style={styles.correction}>
            <Button type="secondary" size="small" title="修改结果" onPress={openCorrection} />
          </View>
        )}
      </View>
      {action === 'fillCard' && (
        <Pressable hitSlop={10} onPress={openFillCardForm} style={styles.fillCard}>
          <Text variant="p3" color="gray300">
            未打卡,
            <Text style={{ color: themeColors.accentText }}>申请补卡 {'>>'}</Text>
          </Text>
        </Pressable>
      )}
      {record.applyStatus === 1 && (
        <Text variant="p3" color="gray300">
          补卡审批中
        </Text>
      )}
      <PunchRecordItem item={record} />
    </View>
  );
});

const HEAD = px(32);

const styles = StyleSheet.create({
  step: { marginLeft: px(16), paddingLeft: px(18), paddingRight: px(16), paddingBottom: px(12) },
  dot: {
    position: 'absolute',
    top: HEAD / 2 - px(4),
    left: 0,
    width: px(8),
    height: px(8),
    borderRadius: px(4),
    backgroundColor: '#DEDDE4',
  },
  // Reaches down to the dot of the next record.
  line: {
    position: 'absolute',
    top: HEAD / 2,
    bottom: -HEAD / 2,
    left: px(3.5),
    width: px(1),
    backgroundColor: '#DEDDE4',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(8), minHeight: HEAD },
  correction: { marginLeft: 'auto' },
  fillCard: { alignSelf: 'flex-start' },
});

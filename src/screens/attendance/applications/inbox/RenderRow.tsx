import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { attendanceImages } from '#/assets/images/attendance';
import { commonImages } from '#/assets/images/common';
import type { Navigation } from '#/components/navigation/routes';
import { Facts } from '#/components/page/Facts';
import { Avatar, Badge, Card, Text } from '#/kit';
import { kinds } from '#/screens/attendance/applications/applicationStatus';
import { StatusTag } from '#/screens/attendance/applications/StatusTag';
import type { ApplicationRow } from '#/screens/attendance/requests/applications';
import { hairlineWidth, linesFor, px, themeColors } from '#/theme';
import { leaveTypeFilter } from '#/utils/codeTables';

type Props = {
  rowData: ApplicationRow;
  /** The list holds copies that were sent to the user: unread ones have a dot. */
  isCopy?: boolean;
};

/** One application in a list. */
export const RenderRow = memo(function RenderRow({ rowData, isCopy = false }: Props) {
  const navigation = useNavigation<Navigation<'AttendanceStack'>>();
  const { id, copyId, listType, status, isRead } = rowData;
  const isFillCard = listType === kinds.fillCard;

  return (
    <Card
      style={styles.card}
      onPress={() => navigation.navigate(isFillCard ? 'FillCardDetailScreen' : 'LeaveDetailScreen', { id, copyId })}
    >
      <View style={styles.line}>
        <Image
          source={isFillCard ? attendanceImages.supplementarycard : attendanceImages.askForLeave}
          style={styles.icon}
        />
        <View style={styles.rest}>
          <Badge value={isCopy && isRead === 0}>
            <Text variant="h2">{isFillCard ? '补卡' : '请假'}</Text>
          </Badge>
        </View>
        <StatusTag type={listType} status={status} isInList />
      </View>
      <Facts facts={isFillCard ? missedPunch(rowData) : absence(rowData)} />
      <View style={[styles.line, styles.foot]}>
        <Avatar size={px(24)} uri={rowData.studentAvatar} fallback={commonImages.babyHeaderIcon} />
        <Text variant="p3" numberOfLines={1} style={styles.name}>
          {rowData.applyName}
        </Text>
        <Text variant="p4" color="gray300" numberOfLines={linesFor(1)} style={styles.rest}>
          {rowData.applyGradeName}
          {rowData.applyClassName}
        </Text>
        <Text variant="p4" color="gray300">
          {rowData.createTime}
        </Text>
      </View>
    </Card>
  );
});

const missedPunch = ({ applyDate = '', applyTime = '', reason = '' }: ApplicationRow) =>
  [
    ['补卡时间：', `${applyDate} ${applyTime}`],
    ['补卡原因：', reason],
  ] as const;

const absence = ({ leaveType, startTime = '', endTime = '' }: ApplicationRow) =>
  [
    ['请假类型：', leaveTypeFilter(leaveType)],
    ['开始时间：', startTime],
    ['结束时间：', endTime],
  ] as const;

const styles = StyleSheet.create({
  card: { marginBottom: px(12), gap: px(12) },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  icon: { width: px(20), height: px(20) },
  rest: { flex: 1 },
  foot: { paddingTop: px(12), borderTopWidth: hairlineWidth, borderColor: themeColors.gray100 },
  name: { flexShrink: 1, maxWidth: '40%' },
});

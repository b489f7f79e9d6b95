import { StyleSheet, View } from 'react-native';
import { commonImages } from '#/assets/images/common';
import { Avatar, Text } from '#/kit';
import { kinds } from '#/screens/attendance/applications/applicationStatus';
import type { Id } from '#/services/serviceAddresses';
import { px } from '#/theme';
import { fillCardStateFilter, leaveApproveStateFilter } from '#/utils/codeTables';

/** `state`: -1 for the applicant, otherwise the application's status. */
export type CheckFlowNode = { avator: string; state: number; name: string; bizId: Id };

type Props = {
  dataList: readonly CheckFlowNode[];
  /** 1 a leave, 2 a fill-card. */
  type: number;
};

/** The applicant and the approver, one below the other. */
export function CheckFlow({ dataList, type }: Props) {
  const stateText = type === kinds.leave ? leaveApproveStateFilter : fillCardStateFilter;
  return (
    <View role="list">
      {dataList.map(({ avator, state, name, bizId }, index) => (
        <View key={state} role="listitem" style={styles.node}>
          <View style={styles.rail}>
            <Avatar size={px(36)} uri={avator} fallback={commonImages.babyHeaderIcon} />
            {index < dataList.length - 1 && <View style={styles.line} />}
          </View>
          <View style={styles.texts}>
            <Text variant="p1" numberOfLines={1}>
              {name || bizId}
            </Text>
            <Text variant="p3" color="gray300">
              {stateText(state)}
            </Text>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  node: { flexDirection: 'row', gap: px(12) },
  rail: { alignItems: 'center' },
  line: { width: 1, height: px(24), marginVertical: px(4), backgroundColor: '#dedde4' },
  texts: { flex: 1 },
});

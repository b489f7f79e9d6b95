import { StyleSheet, View } from 'react-native';
import { Text } from '#/kit';
import type { VipMemberInfo } from '#/services/requests/member';
import { px } from '#/theme';
import { getMemberStatus } from '#/utils/dates';
import { red } from './colors';

type Props = { member: Pick<VipMemberInfo, 'serviceEndDate' | 'babyOnlineSvcEndDate'> };

/** The current state of the video service and of the membership: a joint package would extend both. */
export const ServiceStates = ({ member }: Props) => (
  <View style={styles.states}>
    <Text variant="h3">您当前服务的状态：</Text>
    <ServiceState name="在线看宝贝视频服务：" endDate={member.babyOnlineSvcEndDate} />
    <ServiceState name="栖果会员：" endDate={member.serviceEndDate} />
  </View>
);

function ServiceState({ name, endDate }: { name: string; endDate: string }) {
  const state = getMemberStatus(endDate);
  return (
    <Text variant="p1">
      {name}
      <Text style={state === '已过期' && styles.over}>{state}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  states: { gap: px(6) },
  over: { color: red },
});

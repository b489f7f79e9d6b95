import { StyleSheet, View } from 'react-native';
import { Button, Modal, Text } from '#/kit';
import type { Role } from '#/screens/attendance/requests/types';
import { deviceWidth, px } from '#/theme';

type Props = {
  visible: boolean;
  /** Whether the statistics count staff or children. */
  type: Role;
  /** Shows the rules of roll calls instead of those of the statistics. */
  isDayStat?: boolean;
  /** Called when the button is pressed: nothing else closes the dialog. */
  onPress: () => void;
};

/** Explains the rules by which attendance is counted. */
export function RuleAlert({ visible, type, isDayStat = false, onPress }: Props) {
  const title = isDayStat ? '规则说明' : '统计规则说明';
  const rules = isDayStat ? rollCallRules : statisticsRules(type);
  return (
    <Modal visible={visible} motion="drop" backdropColor="rgba(0,0,0,.7)">
      <View role="alertdialog" aria-label={title} style={styles.card}>
        <Text role="heading" variant="h2" textAlign="center">
          {title}
        </Text>
        <View style={styles.rules}>
          {rules.map((rule) => (
            <Text key={rule} variant="p2" color="gray400">
              {rule}
            </Text>
          ))}
        </View>
        <Button size="large" title="我知道了" onPress={onPress} />
      </View>
    </Modal>
  );
}

const rollCallRules = [
  '1、只能针对未签到的宝贝/老师进行点名/补签；',
  '2、点名/补签后可撤销，撤销后会重新计算考勤；',
  '3、通过硬件设备上报的考勤不支持撤销；',
  '4、点名/补签时不能超过当前班次的时间',
];

function statisticsRules(type: Role) {
  const people = type === 1 ? '老师' : '宝贝';
  return [
    `1.出勤人数指考勤时间段有签到或签退 打卡的${people}；`,
    `2.请假人数为审批已通过的${people}人数；`,
    `3.缺勤人数指未打卡且未请假${people}；`,
    ...(type === 2 ? ['4.园长可查看全部班级统计列表；', '5.任教老师只能查看任教班级统计列表'] : []),
  ];
}

const styles = StyleSheet.create({
  card: { width: 0.8 * deviceWidth, padding: px(20), borderRadius: px(12), backgroundColor: '#fff' },
  rules: { gap: px(8), marginTop: px(16), marginBottom: px(24) },
});

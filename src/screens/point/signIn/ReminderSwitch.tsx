import { StyleSheet, View } from 'react-native';
import { useAction } from '#/components/requests/useAction';
import { useRequest } from '#/components/requests/useRequest';
import { confirm, Switch, Text } from '#/kit';
import { getNotification, setNotification } from '#/screens/point/requests';
import { isNotificationsEnabled, launch, reportUMeng } from '#/services/host';
import { px } from '#/theme';

/** Whether the user is reminded of signing in. */
export function ReminderSwitch() {
  const setting = useRequest(getNotification, []);
  const change = useAction(async (isOpenSign: 0 | 1) => {
    await setNotification({ isOpenSign });
    if (isOpenSign) void offerNotifications();
  });
  const [isOpenSign = setting.data?.isOpenSign] = change.sentArgs(setting.answeredAt) ?? [];
  return (
    <View style={styles.reminder}>
      <Text variant="p4" color="gray400">
        签到提醒
      </Text>
      <Switch
        aria-label="签到提醒"
        disabled={!setting.data}
        value={isOpenSign === 1}
        onChange={(isOn) => {
          reportUMeng('task_push');
          void change.run(isOn ? 1 : 0);
        }}
      />
    </View>
  );
}

/** If the system's notifications are off, the reminder can't arrive: then offers to turn them on. */
async function offerNotifications() {
  if (await isNotificationsEnabled().catch(() => true)) return;
  const content = '你的系统通知尚未开启，开启后才可以及时收到签到提醒';
  if (await confirm({ title: '提示', content, confirmText: '去开启' })) launch('app://app/my/msgSubscribe');
}

const styles = StyleSheet.create({
  reminder: { flexDirection: 'row', alignItems: 'center', gap: px(6), marginLeft: 'auto' },
});

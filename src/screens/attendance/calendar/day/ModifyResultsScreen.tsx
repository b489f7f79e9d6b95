import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/components/navigation/routes';
import { usePage } from '#/components/navigation/usePage';
import { BottomBar } from '#/components/page/BottomBar';
import { Container } from '#/components/page/Container';
import { useAction } from '#/components/requests/useAction';
import { Button, Text } from '#/kit';
import { modifyResult } from '#/screens/attendance/requests/checkIn';
import type { Role } from '#/screens/attendance/requests/types';
import type { Id } from '#/services/serviceAddresses';
import { px, themeColors } from '#/theme';
import { resultOf } from './result';

type Params = {
  modifyUser: Id;
  modifyRole: Role;
  curDate: string;
  workTime: string;
  name: string;
  /** 2 late, 3 left early, 4 missing. */
  status: number;
  timeSlotNum: number;
};

/** Changes the result of one person's punch to normal. */
export function ModifyResultsScreen({ route }: ScreenProps<'AttendanceStack', Params>) {
  const { modifyUser = '', modifyRole = 2, timeSlotNum = 0, ...shown } = route.params ?? {};
  const { name = '', curDate = '', workTime = '', status = 0 } = shown;
  const page = usePage();
  const modifyDate = `${curDate} ${workTime}`;
  const correction = useAction(() => modifyResult({ modifyUser, modifyRole, modifyDate, timeSlotNum }), {
    success: '修改成功',
    closes: true,
  });
  const correct = async () => {
    // Refused by the platform: there is nothing left to correct, and the page below shows the current result.
    if ((await correction.run()) === undefined) page.close();
  };

  return (
    <Container>
      <View style={styles.page}>
        <Text variant="p1">
          {`${name}${curDate}考勤时间:${workTime}考勤结果`}
          <Text color="dangerColor">{resultOf({ status, isLeave: 0 })?.text}</Text>
        </Text>
        <View style={styles.change}>
          <Text variant="p1" color="gray400">
            将考勤结果修改为
          </Text>
          <Text variant="h2" style={{ color: themeColors.accentText }}>
            正常
          </Text>
        </View>
      </View>
      <BottomBar>
        <Button
          size="large"
          title={correction.isBusy ? '提交中...' : '提交'}
          loading={correction.isBusy}
          disabled={!modifyUser}
          onPress={correct}
        />
      </BottomBar>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { gap: px(16), padding: px(16) },
  change: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: px(16),
    borderRadius: px(12),
    backgroundColor: themeColors.gray50,
  },
});

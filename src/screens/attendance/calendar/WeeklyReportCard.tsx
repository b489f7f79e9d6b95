import { StyleSheet } from 'react-native';
import { attendanceImages } from '#/assets/images/attendance';
import { BackgroundPicture, Pressable, Text } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { launch } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';
import { deviceWidth, px, unitWidth } from '#/theme';

/** Opens the child's weekly report, a page of the mobile site. */
export function WeeklyReportCard() {
  const open = () => {
    Analytics.track('attendreport_banner_VIPclick');
    launch(webUrl`/attendance/weeklyReport?hideTitleBar=1&isImmersive=1`);
  };
  return (
    <Pressable onPress={open} style={styles.card}>
      <BackgroundPicture source={attendanceImages.reportCard} />
      <Text variant="h1" color="white">
        考勤周报
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    height: (deviceWidth - 32) / 4,
    justifyContent: 'center',
    marginHorizontal: 16,
    marginVertical: px(8),
    paddingHorizontal: px(20),
    borderRadius: 10 * unitWidth,
    overflow: 'hidden',
  },
});

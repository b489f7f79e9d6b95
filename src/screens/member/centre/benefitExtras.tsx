import { StyleSheet, View } from 'react-native';
import { push } from '#/components/navigation/navigate';
import { Button, Picture, Pressable, Text } from '#/kit';
import { Analytics } from '#/services/analytics/Analytics';
import { launch } from '#/services/host';
import type { VipMemberInfo } from '#/services/requests/member';
import { webUrl } from '#/services/serviceAddresses';
import { settings } from '#/settings';
import { px, themeColors } from '#/theme';
import { MembershipCard } from './giftCard/MembershipCard';
import { PhotoExport } from './PhotoExport';
import { StartUpPicture } from './StartUpPicture';

type Extra = (props: { member?: VipMemberInfo }) => React.ReactNode;

const media = (path: string) => `${settings.mediaUrl}${path}`;

/** What is shown below a benefit, by a word in the benefit's title. */
export const benefitExtras: Record<string, Extra> = {
  领取: MembershipCard,
  启动图: ({ member }) => member && <StartUpPicture member={member} />,
  导出: ({ member }) => member && <PhotoExport member={member} />,
  成长档案: () => (
    <Pressable onPress={openArchives} style={styles.template}>
      <Picture uri={media('/prod/archives/theme/cover5.png')} width={px(92)} height={px(130)} radius={px(8)} />
      <Text variant="p1" color="accentText">
        去定制
      </Text>
    </Pressable>
  ),
  考勤报告: () => (
    <Report
      picture="attendanceReportIcon.png"
      event="vip_center_custom._attendance_click"
      link={webUrl`/attendance/weeklyReport?hideTitleBar=1&isImmersive=1`}
    />
  ),
  视频日报: () => (
    <Report
      picture="videoReportIcon.png"
      event="vip_center_custom._video_click"
      link={webUrl`/live/weeklyReport?hideTitleBar=1&isImmersive=1`}
    />
  ),
  折扣: () => <Picture uri={media('/production/app/member/discountIcon.png')} height={px(110)} radius={px(8)} />,
};

function openArchives() {
  Analytics.track('vip_center_custom._growth_click');
  push('GrowthArchivesStack', { screen: 'ParentIndexScreen' });
}

/** A report of the past week, on the brand's mobile site. */
function Report({ picture, event, link }: { picture: string; event: string; link: string }) {
  const open = () => {
    Analytics.track(event);
    launch(link);
  };
  return (
    <View style={styles.report}>
      <Picture uri={media(`/production/app/member/${picture}`)} height={px(110)} radius={px(8)} />
      <Button size="small" title="去查看" onPress={open} style={styles.look} />
    </View>
  );
}

const styles = StyleSheet.create({
  template: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: px(8),
    padding: px(10),
    borderRadius: px(10),
    backgroundColor: themeColors.gray50,
  },
  report: { justifyContent: 'flex-end' },
  look: { position: 'absolute', right: px(10), bottom: px(10) },
});

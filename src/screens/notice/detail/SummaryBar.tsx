import { useNavigation } from '@react-navigation/native';
import { Image, StyleSheet } from 'react-native';
import { noticeImages } from '#/assets/images/notice';
import type { Navigation } from '#/components/navigation/routes';
import { Pressable, Text } from '#/kit';
import type { NoticeDetail } from '#/screens/notice/requests/notices';
import { Analytics } from '#/services/analytics/Analytics';
import { hasPermission } from '#/services/host';
import { isStaff, userStore } from '#/store/userStore';
import { px, themeColors } from '#/theme';
import { parseTime } from '#/utils/dates';

/** How many have read or signed a published notice, for staff; for parents their own signature. */
export function SummaryBar({ notice }: { notice: NoticeDetail }) {
  const { noticeId, isSign, signUrl } = notice;
  const { navigate } = useNavigation<Navigation<'NoticeStack'>>();
  const openStatistics = () => navigate('StatisticsScreen', { noticeId, isSign });

  if (!userStore(isStaff)) {
    if (isSign !== 1 || !signUrl) return null;
    return (
      <Pressable onPress={openStatistics} style={styles.bar}>
        <Text variant="p3">{signatureText(notice)}</Text>
      </Pressable>
    );
  }
  const canSeeStatistics = hasPermission('notice_statistics');
  const openDetails = () => {
    Analytics.track('notice_details_viewstats_click');
    openStatistics();
  };
  return (
    <Pressable disabled={!canSeeStatistics} onPress={openDetails} style={styles.bar}>
      <Image source={noticeImages.statIcon} style={{ width: px(18), height: px(18) }} />
      <Text variant="p3" style={{ flex: 1 }}>
        {countsText(notice)}
      </Text>
      {canSeeStatistics && (
        <Text variant="p3" color="accentText">
          点击查看统计详情
        </Text>
      )}
    </Pressable>
  );
}

const countsText = ({ isSign, signNum, unsignNum, readNum, unreadNum }: NoticeDetail) =>
  isSign === 1
    ? `已签字：${signNum ?? 0}人  未签字：${unsignNum ?? 0}人`
    : `已读：${readNum ?? 0}人  未读：${unreadNum ?? 0}人`;

const signatureText = ({ signUser, signTime }: NoticeDetail) =>
  `${signUser ?? ''}${signTime ? `于 ${parseTime(signTime)}` : '已'} 签字`;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    minHeight: px(44),
    paddingHorizontal: px(16),
    backgroundColor: themeColors.primaryBackground,
  },
});

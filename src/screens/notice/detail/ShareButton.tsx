import { commonImages } from '#/assets/images/common';
import { useHeaderButton } from '#/components/navigation/useHeaderButton';
import type { NoticeDetail } from '#/screens/notice/requests/notices';
import { Analytics } from '#/services/analytics/Analytics';
import { share } from '#/services/host';
import { webUrl } from '#/services/serviceAddresses';

/** Puts the share button into the header. */
export function ShareButton({ notice }: { notice: NoticeDetail }) {
  const { noticeId, title, cover, createUser } = notice;
  const shareNotice = () => {
    Analytics.track('notice_details_share_click');
    share({
      type: 0,
      title: createUser ? `${createUser}分享了${title}` : title,
      description: title,
      thumbImage: cover,
      url: webUrl`/notice/detail?noticeId=${noticeId}`,
    });
  };
  useHeaderButton('分享', shareNotice, { icon: commonImages.shareIcon });
  return null;
}

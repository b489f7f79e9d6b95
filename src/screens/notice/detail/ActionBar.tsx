import { useNavigation } from '@react-navigation/native';
import { commonImages } from '#/assets/images/common';
import { noticeImages } from '#/assets/images/notice';
import type { Navigation } from '#/components/navigation/routes';
import { BarAction } from '#/components/page/BarAction';
import { BottomBar } from '#/components/page/BottomBar';
import { deletion, useAction } from '#/components/requests/useAction';
import { copyOf } from '#/screens/notice/noticeForm';
import { type NoticeDetail, noticeDelete } from '#/screens/notice/requests/notices';
import { isStaff, isStaffMember, userStore } from '#/store/userStore';
import { textOf } from './textOf';

/** The buttons for a notice. Renders nothing if the viewer can do nothing with it. */
export function ActionBar({ notice, isReadable }: { notice: NoticeDetail; isReadable: boolean }) {
  const { noticeId, type, status, isSign, isScope, signUrl } = notice;
  const navigation = useNavigation<Navigation<'NoticeStack'>>();
  const isOfStaff = userStore(isStaff);
  const isOwn = userStore(isStaffMember(notice.createUserId));
  const canSign = isReadable && status === 1 && isSign === 1 && isScope === 1;

  const removal = useAction(noticeDelete, { confirms: deletion, success: '删除成功', closes: true });
  const edit = () => navigation.navigate('NoticeCreateScreen', { templateData: notice, type: type || 1 });
  const copy = () => navigation.navigate('NoticeCreateScreen', { templateData: copyOf(notice), type: 1 });
  const sign = () => navigation.navigate('SignatureScreen', { noticeId, signedText: textOf(notice) });

  if (!isOwn && !canSign && !(isOfStaff && type === 1)) return null;
  return (
    <BottomBar>
      {isOwn && <BarAction title="编辑" icon={commonImages.editIcon} onPress={edit} />}
      {isOwn && <BarAction title="删除" icon={commonImages.deleteIcon} onPress={() => removal.run(noticeId)} />}
      {isOfStaff && type === 1 && <BarAction title="复制" icon={commonImages.copyIcon} onPress={copy} />}
      {canSign && (
        <BarAction title={signUrl ? '修改签字' : '去签字'} icon={noticeImages.signatureIcon} onPress={sign} />
      )}
    </BottomBar>
  );
}

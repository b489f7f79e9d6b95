import { useCodeDownload } from '#/components/media/useCodeDownload';
import { getQRcodeBase64 } from '#/screens/contactList/requests/invitations';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { userStore } from '#/store/userStore';

/** Saves an invitation's code: that of a class, or without one that of the school for new staff. */
export function useInvitationDownload(joined?: SelectedClass, onStart?: () => void) {
  const { instId, instName } = userStore();
  return useCodeDownload({
    ask: () => getQRcodeBase64({ instId, instName, ...joined }),
    name: joined ? `邀请学生-${joined.className}` : '邀请老师',
    onStart,
  });
}

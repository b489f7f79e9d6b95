import { useCodeDownload } from '#/components/media/useCodeDownload';
import { getQRcodeBase64 } from '#/screens/contactList/requests/invitations';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { userStore } from '#/store/userStore';

/** Saves the QR code of an invitation: into a class for families, or without a class into the school for staff. */
export function useInvitationDownload(joined?: SelectedClass, onStart?: () => void) {
  const { instId, instName } = userStore();
  return useCodeDownload({
    requestCode: () => getQRcodeBase64({ instId, instName, ...joined }),
    name: joined ? `邀请学生-${joined.className}` : '邀请老师',
    onStart,
  });
}

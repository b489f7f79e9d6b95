import { useCodeDownload } from '#/components/media/useCodeDownload';
import { getQRcodeBase64 } from '#/screens/contactList/requests/invitations';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { userStore } from '#/store/userStore';

/** Saves the QR code by which families join a class or, without a class, staff join the school. */
export function useInvitationDownload(selectedClass?: SelectedClass, onStart?: () => void) {
  const { instId, instName } = userStore();
  return useCodeDownload({
    requestCode: () => getQRcodeBase64({ instId, instName, ...selectedClass }),
    name: selectedClass ? `邀请学生-${selectedClass.className}` : '邀请老师',
    onStart,
  });
}

import { Button } from '#/kit';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { useInvitationDownload } from './useInvitationDownload';

/** Saves the QR code by which families join a class. */
export function DownloadQrcode({ classId, className }: SelectedClass) {
  const download = useInvitationDownload({ classId, className });
  return (
    <Button type="secondary" size="small" title="下载入班二维码" loading={download.isBusy} onPress={download.run} />
  );
}

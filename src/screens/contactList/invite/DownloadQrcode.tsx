import { Button } from '#/kit';
import type { SelectedClass } from '#/store/useClassPickerStore';
import { useCodeDownload } from './useCodeDownload';

/** Saves the code by which families join a class. */
export function DownloadQrcode({ classId, className }: SelectedClass) {
  const download = useCodeDownload({ classId, className });
  return (
    <Button type="secondary" size="small" title="下载入班二维码" loading={download.isBusy} onPress={download.run} />
  );
}

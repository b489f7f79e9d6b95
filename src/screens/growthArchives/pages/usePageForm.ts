import { useUploadFile } from '#/components/media/upload/useUploadFile';
import { useRecordForm } from '#/components/requests/useRecordForm';
import { recordDetailApi, updateRecordApi } from '#/screens/growthArchives/requests/records';
import type { Id } from '#/services/serviceAddresses';
import { contentIn } from './pageContent';

/** Which page of which archive. */
export type PageParams = { recordId: Id; archivesId: Id };

/** The form for a page that every album has once. Its record contains exactly the fields of `empty`, all of them strings. */
export function usePageForm<Content extends Record<string, string>>(
  { recordId = '', archivesId = '' }: Partial<PageParams> = {},
  empty: Content,
  check?: (content: Content) => string | undefined,
) {
  const upload = useUploadFile({ module: 'growthArchives' });
  const form = useRecordForm({
    empty,
    record: {
      question: recordDetailApi,
      args: [{ archivesId, recordId }],
      read: ({ content }) => contentIn(content, empty),
    },
    check,
    save: (content) => updateRecordApi({ archivesId, recordId, content: JSON.stringify(content), archivesMedia: [] }),
    unsaved: '修改尚未保存',
    isUploading: upload.isUploading,
    success: '编辑完成',
    closes: true,
  });
  return { ...form, upload, isBusy: form.isBusy || upload.isUploading };
}

import type { UploadedFile } from '#/components/media/upload/uploadFile';
import type { ApprovalDecision } from '#/screens/workflow/requests/applications';
import type { Id } from '#/services/serviceAddresses';

/** What an approver says and adds. */
export type Decision = {
  comment: string;
  pictures: readonly UploadedFile[];
  files: readonly UploadedFile[];
  /** The picture of the signature. */
  sign: string;
};

export const emptyDecision: Decision = { comment: '', pictures: [], files: [], sign: '' };

export function bodyOf({ comment, pictures, files, sign }: Decision, taskId: Id): ApprovalDecision {
  const attached = (type: 'image' | 'file') => (file: UploadedFile) => ({
    name: file.name || 'file',
    type,
    url: file.url,
  });
  return { taskId, sign, comment, attachments: [...pictures.map(attached('image')), ...files.map(attached('file'))] };
}

import type { UploadedFile } from '#/components/media/upload/uploadFile';
import type { ApprovalDecision } from '#/screens/workflow/requests/applications';
import type { Id } from '#/services/serviceAddresses';
import { type Signature, unsigned } from './signature';

/** An approver's comment, attachments and signature. */
export type Decision = {
  comment: string;
  pictures: readonly UploadedFile[];
  files: readonly UploadedFile[];
  signature: Signature;
};

export const emptyDecision: Decision = { comment: '', pictures: [], files: [], signature: unsigned };

export function bodyOf({ comment, pictures, files, signature }: Decision, taskId: Id): ApprovalDecision {
  const attached = (type: 'image' | 'file') => (file: UploadedFile) => ({
    name: file.name || 'file',
    type,
    url: file.url,
  });
  const attachments = [...pictures.map(attached('image')), ...files.map(attached('file'))];
  return { taskId, sign: signature.url, comment, attachments };
}

import { getEnv } from '#/services/serviceAddresses';
import { today } from '#/services/useToday';
import { generateString } from '#/utils/text';

/** The key under which a local file is stored. Each day has its own folder. */
export function generateKey(uri: string, dir: string) {
  const extension = uri.split('/').at(-1)?.split('.').at(-1)?.toLowerCase() || 'unknown';
  return `${keyIn(dir)}.${extension}`;
}

/** The key for a document. Its extension comes from its type, because its address on the phone may not have the right one. */
export function generateKeyByFile({ type = '' }: { type?: string }, dir: string) {
  const extension = extensions[type] ?? type.split('/')[1];
  return keyIn(dir) + (extension ? `.${extension}` : '');
}

const keyIn = (dir: string) => [getEnv(), dir, today(), generateString(8)].join('/');

const extensions: Record<string, string> = {
  'application/msword': 'doc',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': 'docx',
  'application/pdf': 'pdf',
  'application/vnd.ms-excel': 'xls',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet': 'xlsx',
  'application/vnd.ms-powerpoint': 'ppt',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation': 'pptx',
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/gif': 'gif',
  'text/plain': 'txt',
  'text/html': 'html',
};

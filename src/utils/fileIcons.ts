import { commonImages } from '#/assets/images/common';
import { settings } from '#/settings';

/** The built-in icon for a file's name; "" if the name ends in a dot, undefined without a name. */
export function getFileIcon(fileName?: string | null) {
  if (!fileName) return undefined;
  const extension = extensionOf(fileName);
  return extension && fileIconFilter(extension).icon;
}

/** The address of a file's icon on the media host. */
export function getRemoteIcon(fileName?: string | null) {
  if (!fileName) return undefined;
  const extension = extensionOf(fileName);
  return extension && fileRemoteIconFilter(extension).icon;
}

export function fileIconFilter(extension: string) {
  const { icon, type } = kindOf(extension);
  return { icon: commonImages[icon], type };
}

export function fileRemoteIconFilter(extension: string) {
  // The media host's own rules: folders have an icon there, and "word" is no extension.
  const { remote, type } = extension === 'folder' ? folder : extension === 'word' ? other : kindOf(extension);
  return { icon: `${settings.mediaUrl}/prod/discover/fileIcon/${remote}.svg`, type };
}

type Kind = {
  extensions: string[];
  icon: keyof typeof commonImages;
  remote: string;
  type: 'file' | 'image' | 'video' | 'audio' | 'unknown';
};

const kinds: Kind[] = [
  { extensions: ['ppt'], icon: 'FilePpt', remote: 'file-type-ppt', type: 'file' },
  { extensions: ['pdf', 'pdfx'], icon: 'FilePdf', remote: 'file-type-pdf', type: 'file' },
  { extensions: ['word', 'doc', 'docx'], icon: 'FileWord', remote: 'file-type-word', type: 'file' },
  { extensions: ['excel', 'xls', 'xlsx'], icon: 'FileExcel', remote: 'file-type-excel', type: 'file' },
  { extensions: ['zip'], icon: 'FileCompressed', remote: 'file-type-compressed-package', type: 'file' },
  { extensions: ['exe'], icon: 'FileExe', remote: 'file-type-exe', type: 'file' },
  {
    extensions: ['png', 'jpg', 'jpeg', 'gif', 'bmp', 'svg', 'webp', 'ico'],
    icon: 'FileImage',
    remote: 'file-type-picture',
    type: 'image',
  },
  {
    extensions: ['mp4', 'avi', 'mov', '3gp', 'webm', 'mkv'],
    icon: 'FileVideo',
    remote: 'file-type-video',
    type: 'video',
  },
  {
    extensions: ['mp3', 'wav', 'aiff', 'ogg', 'flac', 'aac', 'wma', 'm4a'],
    icon: 'FileAudio',
    remote: 'file-type-audio',
    type: 'audio',
  },
];
const folder = { remote: 'file-folder', type: 'file' } as const;
const other: Kind = { extensions: [], icon: 'FileDefault', remote: 'file-type-unknown', type: 'unknown' };

function kindOf(extension: string) {
  return kinds.find(({ extensions }) => extensions.includes(extension)) ?? other;
}

/** In lower case, without the dot. */
export function extensionOf(fileName: string) {
  return fileName.slice(fileName.lastIndexOf('.') + 1).toLowerCase();
}

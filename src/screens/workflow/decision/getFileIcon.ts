import { commonImages } from '#/assets/images/common';

/** The picture for a file by its MIME type. */
export const getFileIcon = (type = '') => commonImages[icons[type.split('/')[1] ?? ''] ?? 'FileDefault'];

const icons: Record<string, keyof typeof commonImages> = {
  pdf: 'FilePdf',
  png: 'FileImage',
  jpeg: 'FileImage',
  gif: 'FileGif',
  mp4: 'FileVideo',
  ppt: 'FilePpt',
  exe: 'FileExe',
  excel: 'FileExcel',
  zip: 'FileCompressed',
  audio: 'FileAudio',
};

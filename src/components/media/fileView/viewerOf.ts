import { fileIconFilter } from '#/utils/fileIcons';

type Viewer = 'pdf' | 'office' | 'picture';

const byType: Partial<Record<string, Viewer>> = { pdf: 'pdf', image: 'picture' };

const OFFICE = ['pptx', 'ppt', 'xlsx', 'xls', 'docx', 'doc'];

/**
 * What can show the file of an address: its extension tells, be it followed by a query or within it. Where its address
 * has none, `type` may be "pdf" or "image".
 */
export function viewerOf(address: string, type?: string): Viewer | undefined {
  const [path = ''] = address.split(/[?#]/);
  return viewerByEnd(path) ?? viewerByEnd(address) ?? byType[type ?? ''];
}

function viewerByEnd(text: string): Viewer | undefined {
  const extension = text.slice(text.lastIndexOf('.') + 1).toLowerCase();
  if (extension === 'pdf') return 'pdf';
  if (OFFICE.includes(extension)) return 'office';
  return fileIconFilter(extension).type === 'image' ? 'picture' : undefined;
}

import { fileIconFilter } from '#/utils/fileIcons';

type Viewer = 'pdf' | 'office' | 'picture';

const OFFICE = ['pptx', 'ppt', 'xlsx', 'xls', 'docx', 'doc'];

/**
 * What can show the file of an address: its extension tells, be it followed by a query or within it. "image" as `type` is a
 * picture whose address has none.
 */
export function viewerOf(address: string, type?: string): Viewer | undefined {
  const [path = ''] = address.split(/[?#]/);
  return viewerByEnd(path) ?? viewerByEnd(address) ?? (type === 'image' ? 'picture' : undefined);
}

function viewerByEnd(text: string): Viewer | undefined {
  const extension = text.slice(text.lastIndexOf('.') + 1).toLowerCase();
  if (extension === 'pdf') return 'pdf';
  if (OFFICE.includes(extension)) return 'office';
  return fileIconFilter(extension).type === 'image' ? 'picture' : undefined;
}

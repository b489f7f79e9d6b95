import { extensionOf, fileIconFilter } from '#/utils/fileIcons';

type Viewer = 'pdf' | 'office' | 'picture';

const byType: Partial<Record<string, Viewer>> = { pdf: 'pdf', image: 'picture' };

const OFFICE = ['pptx', 'ppt', 'xlsx', 'xls', 'docx', 'doc'];

/**
 * Returns which viewer can show a file. The file extension decides, at the end of the path or of the query. For an address
 * without one, `type` may be "pdf" or "image".
 */
export function viewerOf(address: string, type?: string): Viewer | undefined {
  const [path = ''] = address.split(/[?#]/);
  return viewerByEnd(path) ?? viewerByEnd(address) ?? byType[type ?? ''];
}

function viewerByEnd(text: string): Viewer | undefined {
  const extension = extensionOf(text);
  if (extension === 'pdf') return 'pdf';
  if (OFFICE.includes(extension)) return 'office';
  return fileIconFilter(extension).type === 'image' ? 'picture' : undefined;
}

import type { ContentDetail } from '#/screens/discover/requests';
import { useOpenPage } from '#/screens/discover/useOpenPage';
import type { Id } from '#/services/serviceAddresses';
import { extensionOf, fileIconFilter } from '#/utils/fileIcons';
import { isUrl } from '#/utils/text';

export function useOpenFile(contentId: Id, { resources, cover }: Partial<ContentDetail>, coinEnabled: boolean) {
  const openPage = useOpenPage(coinEnabled);
  return (id: string) => {
    const { url = '' } = resources?.find((resource) => String(resource.id) === id) ?? {};
    if (!isUrl(url)) return;
    const { type: fileType } = fileIconFilter(extensionOf(url));
    const file = { file: url, cover: cover ?? '', fileId: id, fileType };
    if (fileType === 'video' || fileType === 'audio') openPage('MediaViewScreen', { ...file, contentId });
    else openPage('FilePrViewScreen', file);
  };
}

import { offerDownload } from './offerDownload.web';

export const shareFile = async (uri: string) => offerDownload(uri);

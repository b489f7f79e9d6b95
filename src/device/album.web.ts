import { downloadFile } from './downloadFile.web';
import { offerDownload } from './offerDownload.web';

export const writePicture = (base64: string, name: string) => downloadFile(`data:image/png;base64,${base64}`, name);

export const saveToAlbum = async (uri: string) => offerDownload(uri);

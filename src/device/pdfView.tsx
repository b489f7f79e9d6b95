import { View } from 'react-native';
import Pdf from 'react-native-pdf';
import type { PdfViewProps } from './pdfViewTypes';

/** The pages of a PDF below each other, which two fingers enlarge. */
export const PdfView = ({ url, cached, onProgress, onLoad, onFail }: PdfViewProps) => (
  <Pdf
    source={{ uri: url, cache: cached }}
    trustAllCerts={false} // the library would take any server's word
    fitPolicy={0} // as wide as the view
    renderActivityIndicator={() => <View />}
    onLoadProgress={onProgress}
    onLoadComplete={onLoad}
    onError={({ message }) => onFail(message.startsWith('Password'))}
    style={{ flex: 1 }}
  />
);

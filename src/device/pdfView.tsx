import { View } from 'react-native';
import Pdf from 'react-native-pdf';
import type { PdfViewProps } from './pdfViewTypes';

/** Shows the pages of a PDF one below the other. Two fingers zoom. */
export const PdfView = ({ url, cached, onProgress, onLoad, onFail }: PdfViewProps) => (
  <Pdf
    source={{ uri: url, cache: cached }}
    trustAllCerts={false} // by default the library accepts any server's certificate
    fitPolicy={0} // as wide as the view
    renderActivityIndicator={() => <View />}
    onLoadProgress={onProgress}
    onLoadComplete={onLoad}
    onError={({ message }) => onFail(message.startsWith('Password'))}
    style={{ flex: 1 }}
  />
);

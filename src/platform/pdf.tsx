import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

import type { PdfDocumentProps } from './pages';

export const PdfDocument = ({ address, fresh, loading, onPage, onLink, onLoad, onError }: PdfDocumentProps) => (
  <Pdf
    source={{ uri: address, cache: !fresh }}
    trustAllCerts={false}
    fitPolicy={0}
    enableDoubleTapZoom
    renderActivityIndicator={() => loading}
    onLoadComplete={(count) => {
      onPage(1, count);
      onLoad();
    }}
    onPageChanged={onPage}
    onPressLink={onLink}
    onError={onError}
    style={styles.document}
  />
);

const styles = StyleSheet.create({ document: { flex: 1 } });

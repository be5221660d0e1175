import type { PdfDocumentProps } from './pages';

/** The browser's own viewer. */
export const PdfDocument = ({ address, onLoad }: PdfDocumentProps) => (
  <iframe title="Document" src={address} onLoad={onLoad} style={{ flex: 1, border: 0 }} />
);

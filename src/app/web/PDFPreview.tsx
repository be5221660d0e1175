import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Loader } from '@/components/query/Loader';
import { Text } from '@/components/text/Text';
import { PageFrame } from '@/components/web/PageFrame';
import { palette } from '@/config/palette';
import { truncate } from '@/lib/format/words';
import type { ScreenProps } from '@/navigation/params';
import { isBrowser } from '@/platform/os';
import { PdfDocument } from '@/platform/pdf';

const LONGEST_TITLE = 33;

const shorten = (title: string) => truncate(title, LONGEST_TITLE, 30);

export default function PDFPreview({ route: { params } }: ScreenProps<'PDFPreview'>) {
  const { uri = '', canDownload = false, title = 'Lesson Document' } = params ?? {};
  const [place, setPlace] = useState('-/-');
  const header = (
    <ScreenHeader
      title={shorten(title)}
      showCustomIcon={canDownload}
      customIconName="download-outline"
      customIconLabel="Download"
      onSubmit={() => void openLinkOrWarn(uri)}
    />
  );
  return (
    <PageFrame key={uri} address={uri} header={header}>
      {({ onLoad, onError, isRetry }) => (
        <>
          <PdfDocument
            address={uri}
            fresh={isRetry}
            loading={<Loader />}
            onPage={(page, count) => setPlace(`${page} of ${count}`)}
            onLink={(address) => void openLinkOrWarn(address)}
            onLoad={onLoad}
            onError={onError}
          />
          {!isBrowser && (
            <View style={styles.counter}>
              <Text style={styles.place}>{place}</Text>
            </View>
          )}
        </>
      )}
    </PageFrame>
  );
}

const styles = StyleSheet.create({
  counter: {
    position: 'absolute',
    top: 8,
    right: 8,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  place: { fontSize: 13, color: palette.pureWhite },
});

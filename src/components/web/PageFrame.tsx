import { Fragment, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { DeadEnd } from '@/components/DeadEnd';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Loader } from '@/components/query/Loader';
import { ErrorView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { isBrowser } from '@/platform/os';
import { hostOf } from '@/platform/pages';

import { useRunning } from '../useRunning';

/** After this timeout a page is shown even if it is still loading. */
const PATIENCE = 15_000;

type Page = { onLoad: () => void; onError: () => void; isRetry: boolean };

type Props = {
  address: string;
  /** The browser always needs a header: it has no hardware back button. */
  header?: ReactNode;
  /** Hides the page while it loads. */
  cover?: ReactNode;
  children: (page: Page) => ReactNode;
};

/** Sites can refuse to load in an iframe, and the browser reports no error. */
const BrowserHint = ({ address }: { address: string }) => (
  <View style={styles.hint}>
    <Text style={styles.hintText}>Does the page stay empty? Some open only in a tab of their own.</Text>
    <Button label="Open in a new tab" onPress={() => void openLinkOrWarn(address)} quiet />
  </View>
);

/** Wraps external pages and documents with their loading and error states. */
export function PageFrame({ address, header, cover = <Loader />, children }: Props) {
  const [face, setFace] = useState<'loading' | 'failed' | 'ready'>('loading');
  const [attempt, setAttempt] = useState(0);
  useRunning(true);
  useEffect(() => {
    if (face !== 'loading') return;
    const timer = setTimeout(() => setFace('ready'), PATIENCE);
    return () => clearTimeout(timer);
  }, [face]);

  const host = hostOf(address);
  if (!host) return <DeadEnd text="There is nothing here." />;

  const retry = () => {
    setAttempt(attempt + 1);
    setFace('loading');
  };
  return (
    <View style={styles.fill}>
      {header ?? (isBrowser && <ScreenHeader title={host} />)}
      {isBrowser && <BrowserHint address={address} />}
      <View style={styles.fill}>
        <Fragment key={attempt}>
          {children({ onLoad: () => setFace('ready'), onError: () => setFace('failed'), isRetry: attempt > 0 })}
        </Fragment>
        {face !== 'ready' && (
          <View style={styles.cover}>
            {face === 'loading' ? cover : <ErrorView message="This page could not be opened." onRetry={retry} />}
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: palette.pureWhite },
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingVertical: 4,
    backgroundColor: palette.blueBackground,
  },
  hintText: { flex: 1, fontSize: 14, lineHeight: 20, color: palette.textBlack },
});

import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { palette } from '@/config/palette';
import { reportError } from '@/platform/crashReports';

import { ErrorBoundary } from '../ErrorBoundary';
import { Text } from '../text/Text';

/** Replaces a row that throws with a short notice, until its item changes. `LongList` wraps every row in one. */
export const RowBoundary = ({ item, children }: { item: unknown; children: ReactNode }) => (
  <ErrorBoundary
    resetKey={item}
    onError={reportError}
    fallback={<Text style={styles.notice}>{"This item can't be shown."}</Text>}
  >
    {children}
  </ErrorBoundary>
);

const styles = StyleSheet.create({
  notice: {
    paddingHorizontal: 16,
    paddingVertical: 24,
    fontSize: 14,
    textAlign: 'center',
    color: palette.grayLight,
    borderBottomWidth: 1,
    borderColor: palette.itemSep,
  },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { NoContent, type NoContentProps } from '@/components/NoContent';
import { ScreenHeader } from '@/components/ScreenHeader';

/** Instead of a page that can't be shown. */
export const Notice = ({ header = <ScreenHeader />, ...texts }: NoContentProps & { header?: ReactNode }) => (
  <View style={styles.fill}>
    {header}
    <View style={styles.page}>
      <NoContent {...texts} />
    </View>
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 }, page: { flex: 1, justifyContent: 'center' } });

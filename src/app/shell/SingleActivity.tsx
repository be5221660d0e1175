import { StyleSheet, View } from 'react-native';

import { NoContent } from '@/components/NoContent';
import { ScreenHeader } from '@/components/ScreenHeader';

export const SingleActivity = () => (
  <View style={styles.fill}>
    <ScreenHeader />
    <View style={styles.page}>
      <NoContent subText="There is nothing here." />
    </View>
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 }, page: { flex: 1, justifyContent: 'center' } });

import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { NoContent } from '@/components/query/NoContent';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { openOverHome } from '@/navigation/rootNavigation';

type Props = {
  title?: string;
  text: string;
  /** The way out where no screen lies beneath. */
  leaveFirst?: () => unknown;
  children?: ReactNode;
};

/** In place of a screen that has nothing to show: says why, and leads back. A tab needs no way back. */
export function DeadEnd({ title, text, leaveFirst = openOverHome, children }: Props) {
  const navigation = useNavigation();
  const isTab = navigation.getState()?.type === 'tab';
  const leave = () => (navigation.canGoBack() ? navigation.goBack() : leaveFirst());
  return (
    <View style={styles.fill}>
      <ScreenHeader title={title} hideBack={isTab} customGoBack={leave} />
      <View style={styles.page}>
        <NoContent mainText={title} subText={text} />
        {children}
        {!isTab && <Button label="Back" onPress={leave} quiet />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flex: 1, justifyContent: 'center', gap: 24 },
});

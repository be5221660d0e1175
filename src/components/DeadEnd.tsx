import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { openOverHome } from '@/navigation/rootNavigation';

import { Button } from './buttons/Button';
import { ScreenHeader } from './headers/ScreenHeader';
import { NoContent } from './query/NoContent';

type Props = {
  title?: string;
  text: string;
  children?: ReactNode;
};

/** Fallback for a screen with nothing to show: the reason and, except in a tab, a way back. */
export function DeadEnd({ title, text, children }: Props) {
  const navigation = useNavigation();
  const isTab = navigation.getState()?.type === 'tab';
  const leave = () => (navigation.canGoBack() ? navigation.goBack() : openOverHome());
  return (
    <View style={styles.fill}>
      <ScreenHeader title={title} hideBack={isTab} customGoBack={leave} />
      <View style={styles.page}>
        <NoContent icon="compass-outline" mainText={title} subText={text} />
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

import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/Button';
import { NoContent } from '@/components/NoContent';
import { ScreenHeader } from '@/components/ScreenHeader';
import { openOverHome } from '@/state/navigation/rootNavigation';

/** Stands on a route until its screen exists. `leaveFirst`: the way out where nothing lies beneath. */
export const comingSoon = (title: string, leaveFirst: () => unknown = openOverHome) =>
  function ComingSoon() {
    const navigation = useNavigation();
    const isTab = navigation.getState()?.type === 'tab';
    const leave = () => (navigation.canGoBack() ? navigation.goBack() : leaveFirst());
    return (
      <View style={styles.fill}>
        <ScreenHeader title={title} hideBack={isTab} customGoBack={leave} />
        <View style={styles.page}>
          <NoContent mainText={title} subText="This page isn't ready yet. It comes with a later version of the app." />
          {!isTab && <Button label="Back" onPress={leave} quiet />}
        </View>
      </View>
    );
  };

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flex: 1, justifyContent: 'center', gap: 24 },
});

import { useSyncExternalStore } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { isSampleRoute } from '@/navigation/params/designs';
import { currentRoute, navigate, navigationRef } from '@/navigation/rootNavigation';

const PAGE = 'NetworkLogs';

const follow = (listener: () => void) => navigationRef.addListener('state', listener);
const leadsSomewhere = () =>
  navigationRef.isReady() &&
  currentRoute() !== PAGE &&
  // The strip's button is the only way out of a sample design.
  !isSampleRoute(currentRoute()) &&
  !!navigationRef.getRootState()?.routeNames.includes(PAGE);

/** Floating button that opens the developer page. */
export function DeveloperButton() {
  const isOffered = useSyncExternalStore(follow, leadsSomewhere);
  if (!isOffered) return null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Developer"
      onPress={() => navigate(PAGE)}
      style={styles.target}
    >
      {({ pressed }) => <View style={[styles.disc, pressed && styles.pressed]} />}
    </Pressable>
  );
}

const DISC = 25;
const TARGET = 44;
const rim = (TARGET - DISC) / 2;

const styles = StyleSheet.create({
  target: {
    position: 'absolute',
    left: 10 - rim,
    bottom: 100 - rim,
    width: TARGET,
    height: TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: { width: DISC, height: DISC, borderRadius: DISC / 2, backgroundColor: 'red' },
  pressed: { opacity: 0.5 },
});

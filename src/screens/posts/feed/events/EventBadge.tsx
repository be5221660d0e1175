import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { Moving } from '../motion/Moving';

export const Zoom = () => (
  <View style={styles.row}>
    <View style={styles.zoomTile}>
      <Ionicons name="videocam" size={12} color={palette.pureWhite} />
    </View>
    <Text style={styles.zoom}>zoom</Text>
  </View>
);

const Rings = () => (
  <View style={styles.dot}>
    {[0, 667, 1333].map((delay) => (
      <Moving key={delay} motion="widen" delay={delay} style={[styles.dot, styles.ring]} />
    ))}
  </View>
);

/** Corner badge of an event card: live or not, online or in person. */
export function EventBadge({ isLive, isOffline }: { isLive: boolean; isOffline: boolean }) {
  if (isLive) {
    return (
      <View style={[styles.badge, isOffline && styles.wide]}>
        {isOffline && (
          <Moving motion="beat">
            <Ionicons name="people" size={26} color={palette.pureWhite} />
          </Moving>
        )}
        <View style={styles.row}>
          <Rings />
          <Text style={styles.live}>LIVE</Text>
        </View>
      </View>
    );
  }
  return isOffline ? (
    <View style={styles.badge}>
      <Ionicons name="people" size={20} color={palette.pureWhite} />
      <View>
        <Text style={styles.kind}>Offline</Text>
        <Text style={styles.kind}>Event</Text>
      </View>
    </View>
  ) : (
    <View style={styles.badge}>
      <Text style={styles.kind}>Webinar</Text>
      <Zoom />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { minWidth: 60, minHeight: 60, alignItems: 'center', justifyContent: 'center', gap: 4 },
  wide: { minWidth: 79 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  kind: { ...fontStyles.CircularStdMedium, fontSize: 12, textAlign: 'center', color: palette.pureWhite },
  live: { ...fontStyles.CircularStdBold, fontSize: 15, color: palette.pureWhite },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: palette.live },
  ring: { position: 'absolute' },
  zoomTile: { padding: 3, borderRadius: 6, backgroundColor: palette.zoomBlue },
  zoom: { ...fontStyles.CircularStdBold, fontSize: 14, color: palette.chatLink },
});

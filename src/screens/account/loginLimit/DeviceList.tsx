import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { LoginDeviceRecord } from '@/api/community/sessions';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { formatTime } from '@/lib/format/time';

import { styles as shared } from './parts';

type CardProps = { device: LoginDeviceRecord; name?: string; system?: string; showsSince?: boolean };

function DeviceCard({ device: { browser_info, device_info, location, createdAt }, ...rest }: CardProps) {
  const name = browser_info?.name || device_info?.device_make || rest.name;
  const system = browser_info?.os?.family || device_info?.os_name || rest.system;
  const since = rest.showsSince && formatTime(createdAt, 'MMM D, hh:mm a');
  const place = [location?.city, location?.state].filter(Boolean).join(', ') || 'Unknown location';
  return (
    <View style={[shared.box, styles.card]}>
      <Ionicons name={browser_info ? 'laptop-outline' : 'phone-portrait-outline'} size={24} color={palette.grayLight} />
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        <View style={styles.facts}>
          {system ? <Text style={styles.fact}>{system}</Text> : null}
          <Text style={styles.fact}>{place}</Text>
        </View>
        {since ? <Text style={styles.fact}>{`Since: ${since}`}</Text> : null}
      </View>
    </View>
  );
}

const Heading = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" style={styles.heading}>
    {children}
  </Text>
);

export const DeviceList = ({ current, old }: { current?: LoginDeviceRecord; old?: LoginDeviceRecord[] | null }) => (
  <>
    {current && (
      <>
        <Heading>Current device</Heading>
        <DeviceCard device={current} name={current.platform} />
      </>
    )}
    {!!old?.length && <Heading>Other devices</Heading>}
    {old?.map((device, index) => (
      <DeviceCard key={index} device={device} name="Unknown device" system={device.platform} showsSince />
    ))}
  </>
);

const styles = StyleSheet.create({
  heading: { ...fontStyles.CircularStdMedium, fontSize: 18, marginTop: 8, color: palette.textBlack },
  card: { flexDirection: 'row', gap: 16 },
  texts: { flex: 1, gap: 4 },
  name: { ...fontStyles.CircularStdMedium, fontSize: 16, lineHeight: 24, color: palette.textBlack },
  facts: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  fact: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: palette.grayLight },
});

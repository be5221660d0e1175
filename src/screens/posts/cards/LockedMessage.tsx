import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { LockPanel } from '@/features/selling/LockPanel';
import { useClock } from '@/lib/clock';
import { getCurrencyPrefix, numberLocalisation } from '@/lib/format/numbers';
import { redirectToScreenFromURL } from '@/state/links/offeringLinks';

import type { BodyProps } from './card';
import { offerTimeLeft } from './timeLeft';

function TimeLeft({ end }: { end?: number }) {
  const timeLeft = useClock((now) => offerTimeLeft(end, now));
  if (!timeLeft) return null;
  return (
    <View style={styles.expiry}>
      <Text style={styles.note}>Expires in:</Text>
      <Text style={styles.timeLeft}>{timeLeft}</Text>
    </View>
  );
}

/** A paid message. Pressing it opens the page where it is bought and read. */
export function LockedMessage({ item }: BodyProps) {
  const { price, expire_time, c_url_prefix, c_url_identifier } = item.media?.[0] ?? {};
  const amount = numberLocalisation(price);

  function open() {
    if (c_url_prefix && c_url_identifier) void redirectToScreenFromURL(`https://${c_url_prefix}${c_url_identifier}`);
  }

  return (
    <View style={styles.body}>
      <Pressable
        accessibilityRole="button"
        disabled={item.is_expired && !item.is_created_by_self}
        onPress={open}
        style={({ pressed }) => [styles.offer, pressed && styles.pressed]}
      >
        <LockPanel title="Message is Locked" />
        {!item.is_expired && (
          <View style={styles.bar}>
            <Text style={[styles.barText, styles.price]}>{amount && `Unlock @ ${getCurrencyPrefix()}${amount}`}</Text>
            <Text style={styles.barText}>View details</Text>
            <Ionicons name="arrow-forward" size={18} color={palette.pureWhite} />
          </View>
        )}
      </Pressable>
      {item.is_expired ? <Text style={styles.note}>Expired</Text> : <TimeLeft end={expire_time} />}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { gap: 12, marginBottom: 8 },
  offer: { overflow: 'hidden', borderRadius: 8 },
  pressed: { opacity: 0.8 },
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
    backgroundColor: themeColors.primary_color,
  },
  barText: { fontSize: 16, color: palette.pureWhite },
  price: { ...fontStyles.CircularStdMedium, flex: 1 },
  expiry: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'center', gap: 4 },
  note: { fontSize: 14, textAlign: 'center', color: palette.grayLight },
  timeLeft: { ...fontStyles.CircularStdMedium, fontSize: 16, color: palette.textBlack },
});

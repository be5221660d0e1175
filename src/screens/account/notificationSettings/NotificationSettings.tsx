import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { NoContent } from '@/components/NoContent';
import { ScreenHeader } from '@/components/ScreenHeader';
import { VirtualizedView } from '@/components/VirtualizedView';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { deviceSettings } from '@/platform/deviceSettings';

const rows = [
  {
    name: 'battery',
    title: 'Disable Battery Optimisation',
    hint: 'Make sure you disabled battery optimisation for better delivery of notifications.',
  },
  {
    name: 'autostart',
    title: 'Autostart Application',
    hint: 'Enable autostart permission for zove for better delivery of notifications.',
  },
  { name: 'app', title: 'App Settings', hint: 'Change app settings.' },
] as const;

export default function NotificationSettings() {
  const found = rows.filter(({ name }) => deviceSettings[name]);
  return (
    <View style={styles.fill}>
      <ScreenHeader title="Notification settings" />
      {found.length ? (
        <VirtualizedView>
          <View>
            {found.map(({ name, title, hint }, index) => (
              <Pressable
                key={name}
                accessibilityRole="button"
                onPress={() => void deviceSettings[name]?.().catch(() => {})}
                style={({ pressed }) => [styles.row, index > 0 && styles.rule, pressed && styles.pressed]}
              >
                <View style={styles.texts}>
                  <Text style={styles.title}>{title}</Text>
                  <Text style={styles.hint}>{hint}</Text>
                </View>
                <Ionicons name="chevron-forward" size={20} color={palette.gray} />
              </Pressable>
            ))}
          </View>
        </VirtualizedView>
      ) : (
        <View style={styles.blank}>
          <NoContent
            mainText="Only on phones"
            subText="Open the app on your phone to change how it gets notifications."
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  rule: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: palette.seperator },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 4 },
  title: { ...fontStyles.CircularStdMedium, fontSize: 16, color: palette.textBlack },
  hint: { fontSize: 14, lineHeight: 20, color: palette.grayLight },
  blank: { flex: 1, justifyContent: 'center' },
});

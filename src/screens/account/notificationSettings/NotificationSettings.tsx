import { StyleSheet, View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { SettingsRow } from '@/components/lists/SettingsRow';
import { VirtualizedView } from '@/components/lists/VirtualizedView';
import { NoContent } from '@/components/query/NoContent';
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
              <SettingsRow
                key={name}
                title={title}
                hint={hint}
                ruled={index < found.length - 1}
                onPress={() => void deviceSettings[name]?.().catch(() => {})}
              />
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
  blank: { flex: 1, justifyContent: 'center' },
});

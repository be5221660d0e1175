import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, TextInput, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { createSignal, useSignal } from '@/lib/signal';
import { browserTray, type Shown } from '@/platform/browserTray';
import { isBrowser } from '@/platform/os';
import { handleNotificationForeground } from '@/state/notifications/receive';
import { useAppSelector } from '@/state/store';

import { findTab } from '../home/tabs';
import { coachingExample, examples, reportExamples } from './examples';

const shown = createSignal<Shown[]>([]);
browserTray.onChange(shown.set);

/** Simulates the phone's notification tray. */
const Tray = () => {
  const notifications = useSignal(shown);
  return (
    <View style={styles.group}>
      <Text style={styles.title}>Notifications</Text>
      {!notifications.length && <Text style={styles.note}>None. Send a push to see what it shows.</Text>}
      {notifications.map((notification) => (
        <Pressable
          key={notification.id}
          // Android's summary of several chats has no target.
          disabled={!Object.keys(notification.data).length}
          accessibilityRole="button"
          onPress={() => browserTray.press(notification)}
          style={({ pressed }) => [styles.notification, pressed && styles.pressed]}
        >
          <Text style={styles.name}>{notification.title}</Text>
          <Text style={styles.note}>{notification.lines.join('\n')}</Text>
        </Pressable>
      ))}
    </View>
  );
};

/** Triggers sample push notifications as if the backend had sent them. */
export function Pushes() {
  const [text, setText] = useState('');
  const [problem, setProblem] = useState('');
  const coach = useAppSelector(({ communityMetadata }) => findTab(communityMetadata.bottom_tabs, 'devadave')?.domain);
  const reviewsReports = useAppSelector(({ community }) => community.follower_roles?.can_view_reported_post);
  const offered = {
    ...examples,
    ...(reviewsReports && reportExamples),
    ...(coach && { Coaching: coachingExample(coach) }),
  };

  const write = (next: string) => {
    setText(next);
    setProblem('');
  };

  function send() {
    try {
      void handleNotificationForeground({ ...JSON.parse(text), sentTime: Date.now() });
    } catch {
      setProblem('This is not valid JSON.');
    }
  }

  return (
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <View style={styles.examples}>
        {Object.entries(offered).map(([name, push]) => (
          <Pressable
            key={name}
            accessibilityRole="button"
            onPress={() => write(JSON.stringify(push, null, 2))}
            style={({ pressed }) => [styles.example, pressed && styles.pressed]}
          >
            <Text style={styles.name}>{name}</Text>
          </Pressable>
        ))}
      </View>
      <TextInput
        accessibilityLabel="Push"
        placeholder="Choose an example above, or write a push as JSON."
        placeholderTextColor={palette.grayLight}
        value={text}
        onChangeText={write}
        multiline
        style={styles.push}
      />
      {problem ? <Announced style={styles.problem}>{problem}</Announced> : null}
      <Button label="Send" onPress={send} disabled={!text} />
      {isBrowser && <Tray />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, paddingBottom: 24, gap: 16 },
  examples: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  example: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: palette.inputBorder,
  },
  pressed: { backgroundColor: palette.itemSep },
  push: {
    height: 200,
    padding: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: palette.inputBorder,
    fontFamily: 'monospace',
    fontSize: 13,
    lineHeight: 18,
    textAlignVertical: 'top',
    color: palette.textBlack,
  },
  problem: { fontSize: 15, color: palette.danger },
  group: { gap: 8, marginTop: 8 },
  title: { ...fontStyles.CircularStdMedium, fontSize: 18, color: palette.textBlack },
  notification: { minHeight: 56, gap: 4, padding: 12, borderRadius: 12, backgroundColor: palette.itemSep },
  name: { ...fontStyles.CircularStdMedium, fontSize: 15, color: palette.textBlack },
  note: { fontSize: 14, lineHeight: 20, color: palette.grayLight },
});

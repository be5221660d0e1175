import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import type { IconName } from '@/components/icons';
import { SettingsRow } from '@/components/lists/SettingsRow';
import { VirtualizedView } from '@/components/lists/VirtualizedView';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/rootNavigation';
import { isIoS } from '@/platform/os';
import { supportChat } from '@/state/chat/supportChat';

type Entry = { title: string; hint: string; icon: IconName; open: () => unknown };

const entries: Entry[] = [
  {
    title: 'Profile',
    hint: 'Update profile pic, name, city and social profile links',
    icon: 'person-circle-outline',
    open: () => navigate('UserProfileSettings'),
  },
  {
    title: 'Add Profile Intro',
    hint: 'Add images or video to show up on your profile page',
    icon: 'desktop-outline',
    open: () => navigate('ProfileIntroSettings'),
  },
  {
    title: 'Account & Privacy',
    hint: 'Update account & privacy settings',
    icon: 'key-outline',
    open: () => navigate('AccountSettings'),
  },
  {
    title: 'Notification settings',
    hint: 'Update Notification settings.',
    icon: 'key-outline',
    open: () => navigate('NotificationSettings'),
  },
  {
    title: 'FAQs',
    hint: 'Have a doubt about Zove? Use our FAQ guide to solve them',
    icon: 'help-buoy-outline',
    open: supportChat.openFAQs,
  },
  {
    title: 'Upload your Invoice Details',
    hint: 'Sign and enter GST details.',
    icon: 'receipt-outline',
    open: () => navigate('Invoice'),
  },
  {
    title: 'Need help?',
    hint: 'Get in touch with team Zove',
    icon: 'help-circle-outline',
    open: supportChat.openConversations,
  },
  {
    title: 'Sign out',
    hint: 'Sign out from this device',
    icon: 'log-out-outline',
    open: () => navigate('SignOutScreen'),
  },
];

const shown = isIoS ? entries.filter(({ title }) => title !== 'Notification settings') : entries;

export default function SettingsScreen({ route: { params } }: ScreenProps<'SettingsScreen'>) {
  const toSupport = params?.redirectToFAQ;
  useEffect(() => {
    if (toSupport) void supportChat.openConversations();
  }, [toSupport]);

  return (
    <View style={styles.fill}>
      <ScreenHeader title="Settings" />
      <VirtualizedView>
        <View>
          {shown.map(({ title, hint, icon, open }) => (
            <SettingsRow key={title} title={title} hint={hint} icon={icon} onPress={() => void open()} />
          ))}
        </View>
      </VirtualizedView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

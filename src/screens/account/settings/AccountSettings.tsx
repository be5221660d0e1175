import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise, requireRecord } from '@/api';
import { Button } from '@/components/buttons/Button';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useForm } from '@/components/forms/useForm';
import type { IconName } from '@/components/icons';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { useDeleteAccount } from '@/features/home/useDeleteAccount';

const TITLE = 'Account & Privacy';

async function readSettings() {
  const settings = await asPromise(accountApi.fetchUserSettings, { type: 'accountsettings' });
  return requireRecord(settings, 'p_global_flag', 'p_contact_flag', 'p_n', 'e_m');
}

const Contact = ({ icon, text, missing }: { icon: IconName; text?: string; missing: string }) => (
  <View style={styles.contact}>
    <Ionicons name={icon} size={20} color={palette.grayLight} />
    <Text style={[styles.contactText, text ? styles.underlined : styles.missing]}>{text || missing}</Text>
  </View>
);

function SettingsForm({ settings }: { settings: Awaited<ReturnType<typeof readSettings>> }) {
  const form = useForm({
    subject: 'Account settings',
    id: 'only',
    load: () => ({ p_global_flag: !!settings.p_global_flag, p_contact_flag: !!settings.p_contact_flag }),
    send: (flags) => asPromise(accountApi.updateAccountSettings, flags),
    done: () => ({ dialog: 'Successfully updated your account settings!', button: 'OK', next: 'stay' }),
  });
  const deleteAccount = useDeleteAccount();
  return (
    <FormScreen title={TITLE} form={form}>
      <SwitchRow
        label="Make your account public"
        note="By enabling this, you will come up in search results"
        {...form.pick('p_global_flag')}
      />
      <SwitchRow
        label="Show up in contact lists"
        note="By enabling this, you will come up in contact list of your friends who have your contact number and are on Zove"
        {...form.pick('p_contact_flag')}
      />
      <Contact icon="call-outline" text={settings.p_n} missing="No Phone number present" />
      <Contact icon="mail-outline" text={settings.e_m} missing="No email id present" />
      <Button
        quiet
        icon="trash-outline"
        label="Delete Account"
        color={palette.danger}
        onPress={() => void deleteAccount()}
      />
    </FormScreen>
  );
}

/** Settings for who can find the member, and the account's contact details. */
export default function AccountSettings() {
  const query = useQuery({ queryKey: ['accountSettings'], queryFn: readSettings, ...oncePerVisit });
  return (
    <FormLoader title={TITLE} query={query}>
      {(settings) => <SettingsForm settings={settings} />}
    </FormLoader>
  );
}

const styles = StyleSheet.create({
  contact: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  contactText: { flex: 1, fontSize: 16, lineHeight: 22 },
  underlined: { textDecorationLine: 'underline' },
  missing: { color: palette.grayLight },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { accountApi, asPromise, requireRecord } from '@/api';
import { Button } from '@/components/buttons/Button';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { useFormState, useMarkSaved } from '@/components/forms/edits';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import type { IconName } from '@/components/icons';
import { QueryView } from '@/components/query/QueryView';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { useDeleteAccount } from '@/features/home/useDeleteAccount';
import { showSnackbar } from '@/state/snackbar';

const queryKey = ['accountSettings'];

async function readSettings() {
  const settings = await asPromise(accountApi.fetchUserSettings, { type: 'accountsettings' });
  return requireRecord(settings, 'p_global_flag', 'p_contact_flag', 'p_n', 'e_m');
}

type Flags = { p_global_flag: boolean; p_contact_flag: boolean };

const Contact = ({ icon, text, missing }: { icon: IconName; text?: string; missing: string }) => (
  <View style={styles.contact}>
    <Ionicons name={icon} size={20} color={palette.grayLight} />
    <Text style={[styles.contactText, text ? styles.underlined : styles.missing]}>{text || missing}</Text>
  </View>
);

/** Settings for who can find the member, and the account's contact details. */
export default function AccountSettings() {
  const client = useQueryClient();
  const query = useQuery({ queryKey, queryFn: readSettings });
  const [chosen, setChosen] = useFormState<Partial<Flags>>({});
  const markSaved = useMarkSaved();
  const [isSaved, setIsSaved] = useState(false);
  const [isSaving, run] = useRequest(showSnackbar);
  const deleteAccount = useDeleteAccount();

  const flags: Flags = {
    p_global_flag: chosen.p_global_flag ?? query.data?.p_global_flag ?? false,
    p_contact_flag: chosen.p_contact_flag ?? query.data?.p_contact_flag ?? false,
  };
  const save = () =>
    run(async () => {
      await asPromise(accountApi.updateAccountSettings, flags);
      client.setQueryData(queryKey, (stored: typeof query.data) => ({ ...stored, ...flags }));
      markSaved();
      setIsSaved(true);
    });

  return (
    <View style={styles.fill}>
      <ScreenHeader
        title="Account & Privacy"
        showLoader={isSaving}
        showCheckButton={!!query.data && !isSaving}
        onSubmit={() => void save()}
      />
      <QueryView query={query}>
        {({ p_n, e_m }) => (
          <ScrollView contentContainerStyle={styles.page}>
            <SwitchRow
              label="Make your account public"
              note="By enabling this, you will come up in search results"
              value={flags.p_global_flag}
              disabled={isSaving}
              onChange={(p_global_flag) => setChosen({ ...chosen, p_global_flag })}
            />
            <SwitchRow
              label="Show up in contact lists"
              note="By enabling this, you will come up in contact list of your friends who have your contact number and are on Zove"
              value={flags.p_contact_flag}
              disabled={isSaving}
              onChange={(p_contact_flag) => setChosen({ ...chosen, p_contact_flag })}
            />
            <Contact icon="call-outline" text={p_n} missing="No Phone number present" />
            <Contact icon="mail-outline" text={e_m} missing="No email id present" />
            <Button
              quiet
              icon="trash-outline"
              label="Delete Account"
              color={palette.danger}
              onPress={() => void deleteAccount()}
            />
          </ScrollView>
        )}
      </QueryView>
      <CustomPortal
        visible={isSaved}
        hideDialog={() => setIsSaved(false)}
        mainText="Successfully updated your account settings!"
        doneText="OK"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { padding: 16, gap: 24 },
  contact: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  contactText: { flex: 1, fontSize: 16, lineHeight: 22 },
  underlined: { textDecorationLine: 'underline' },
  missing: { color: palette.grayLight },
});

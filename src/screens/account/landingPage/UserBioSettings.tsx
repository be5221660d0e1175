import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import { QueryView } from '@/components/query/QueryView';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { palette } from '@/config/palette';

import { LandingPageForm } from './LandingPageForm';

async function load() {
  const record = await asPromise(accountApi.fetchUserSettings, { type: 'profilesettings' });
  if (!record) throw new Error('The reply is empty');
  return record;
}

/** The editor of the member's public landing page. */
export default function UserBioSettings() {
  // Fetch once per visit and never refetch: the response is the form's initial state.
  const query = useQuery({ queryKey: ['landingPage'], queryFn: load, gcTime: 0, staleTime: Infinity });
  return (
    <View style={styles.fill}>
      {!query.data && <ScreenHeader title="Update Bio" />}
      <QueryView query={query}>{(record) => <LandingPageForm record={record} />}</QueryView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, backgroundColor: palette.pureWhite } });

import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { QueryView } from '@/components/query/QueryView';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { palette } from '@/config/palette';

import { ProfileEditor } from './ProfileEditor';
import { readProfile } from './profileRecord';

/** The screen for editing the member's own profile. */
export default function UserProfileSettings() {
  // Fetch once per visit and never refetch: the response is the form's initial state.
  const query = useQuery({ queryKey: ['profileEditor'], queryFn: readProfile, gcTime: 0, staleTime: Infinity });
  return (
    <View style={styles.screen}>
      {!query.data && <ScreenHeader title="Update Profile" />}
      <QueryView query={query}>{(profile) => <ProfileEditor profile={profile} />}</QueryView>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: palette.pureWhite } });

import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import { IconButton } from '@/components/buttons/IconButton';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { oncePerVisit } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import { QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { AddCategories } from '@/features/people/AddCategories';
import { goBack, replace, target } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

import { readProfile } from '../editProfile/profileRecord';
import { useTopics } from '../editProfile/useTopics';
import { SelectionBar } from './SelectionBar';

const MAX = 5;

const Header = () => (
  <View style={styles.header}>
    <IconButton icon="chevron-back" label="Back" color={palette.pureWhite} onPress={goBack} />
    <View style={styles.texts}>
      <Text accessibilityRole="header" style={styles.title}>
        Interest
      </Text>
      <Text style={styles.hint}>Select up-to 5 interests that you want to show on your profile</Text>
    </View>
    <View style={styles.disc}>
      <Ionicons name="cube" size={32} color={palette.mainBlue} />
    </View>
  </View>
);

function Choice({ topics, saved }: { topics: { value: string }[]; saved: string[] }) {
  const community_id = useAppSelector(({ community }) => community.community_id ?? '');
  const form = useForm({
    subject: 'Interests',
    id: 'only',
    load: () => ({ interests: saved }),
    send: (profile_obj) => communityApi.updateUserProfileDetails({ community_id, profile_obj }),
    done: () => ({ ifLeft: 'Your interests are saved', next: target('KYC') }),
  });
  const { interests } = form.values;

  return (
    <>
      <DisabledWhile when={form.isBusy}>
        <AddCategories
          navigationSource="bottomTabs"
          max={MAX}
          autoFocusTextField={false}
          noBottomSheet
          title="Add your Interests"
          btnTitle="Done"
          placeholder="Search interest"
          disableNewCategory
          categories={[...topics, ...saved.map((value) => ({ value }))]}
          selectCateg={interests}
          setSelectCateg={form.pick('interests').onChange}
        />
      </DisabledWhile>
      <SelectionBar count={interests.length} max={MAX} busy={form.isBusy} onNext={form.save} />
    </>
  );
}

/** Onboarding step for a new member's interests, before the KYC questions. */
export default function Interests() {
  const isFocused = useIsFocused();
  const query = useTopics();
  // A member who left before the questions has chosen already.
  const profile = useQuery({ queryKey: ['savedInterests'], queryFn: readProfile, ...oncePerVisit });
  // Where there is nothing to choose from, the questions follow at once.
  const skips = query.data?.length === 0;
  useEffect(() => {
    if (skips && isFocused) replace('KYC');
  }, [skips, isFocused]);

  return (
    <View style={styles.fill}>
      <Header />
      <View style={styles.fill}>
        <View style={styles.corner} />
        <View style={styles.page}>
          <QueryView query={{ ...query, data: skips ? undefined : query.data }}>
            {(topics) => (
              <QueryView query={profile}>
                {({ interests = [] }) => <Choice topics={topics} saved={interests} />}
              </QueryView>
            )}
          </QueryView>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 16,
    paddingLeft: 4,
    paddingRight: 16,
    borderBottomLeftRadius: 32,
    backgroundColor: palette.black,
  },
  texts: { flex: 1, gap: 4 },
  title: { ...fontStyles.CircularStdBold, fontSize: 24, lineHeight: 30, color: palette.pureWhite },
  hint: { fontSize: 14, lineHeight: 20, color: '#aaa' },
  disc: {
    width: 64,
    height: 64,
    marginLeft: 16,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.pureWhite,
  },
  // Fills in behind the page's rounded corner, so the header appears to curve into it.
  corner: { position: 'absolute', top: 0, right: 0, width: 80, height: 80, backgroundColor: palette.black },
  page: { flex: 1, paddingTop: 24, borderTopRightRadius: 80, backgroundColor: palette.pureWhite },
});

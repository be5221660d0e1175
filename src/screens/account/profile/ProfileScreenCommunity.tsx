import { ScrollView, StyleSheet, View } from 'react-native';

import type { SocialLink } from '@/api/community/profile';
import { Chip, ChipRow } from '@/components/buttons/Chip';
import { QueryView } from '@/components/query/QueryView';
import { ActivityText } from '@/components/text/ActivityText';
import { palette } from '@/config/palette';
import { SocialLinks } from '@/features/people/SocialLinks';
import { fullName } from '@/lib/format/words';
import type { ScreenProps } from '@/navigation/params';

import { Band } from './Band';
import { ContactCard } from './ContactCard';
import { Cv } from './Cv';
import { DetailsCard } from './DetailsCard';
import { ProfileSkeleton } from './ProfileSkeleton';
import { Purchases } from './Purchases';
import { Section } from './Section';
import { useProfile, usePurchases, useViewer } from './useProfile';

const hasAddress = (link: SocialLink): link is SocialLink & { url: string } => !!link.url;

export default function ProfileScreenCommunity({ route: { params } }: ScreenProps<'Profile'>) {
  const viewer = useViewer(params?.userID);
  const query = useProfile(viewer);
  const packages = usePurchases(viewer, 'ship');
  const courses = usePurchases(viewer, 'course');
  const channels = usePurchases(viewer, 'channel');

  return (
    <View style={styles.screen}>
      <Band isOwn={viewer.isOwn} />
      <QueryView query={query} loading={<ProfileSkeleton />}>
        {(profile) => {
          const { description, user_cv, interests, show_user_cv = true, show_user_social_link = true } = profile;
          const links = show_user_social_link ? (profile.social_links ?? []).filter(hasAddress) : [];
          return (
            <>
              <DetailsCard profile={profile} />
              <ScrollView style={styles.scroller} contentContainerStyle={styles.content}>
                <ContactCard profile={profile} viewer={viewer} />
                {description?.trim() ? (
                  <Section title="About Me">
                    <ActivityText caption={description} bodyStyle={styles.about} />
                  </Section>
                ) : null}
                <Purchases kind="ship" query={packages} />
                <Purchases kind="course" query={courses} />
                <Purchases kind="channel" query={channels} />
                {user_cv && show_user_cv ? (
                  <Section title="CV">
                    <Cv address={user_cv} />
                  </Section>
                ) : null}
                {interests?.length ? (
                  <Section title="My Interest">
                    <ChipRow>
                      {interests.map((interest) => (
                        <Chip key={interest} label={interest} numberOfLines={3} />
                      ))}
                    </ChipRow>
                  </Section>
                ) : null}
                {links.length > 0 && (
                  <Section title={`Follow ${fullName(profile)} also on`}>
                    <SocialLinks links={links} />
                  </Section>
                )}
              </ScrollView>
            </>
          );
        }}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.white },
  // The negative margin lets content scroll under the details card's rounded corners.
  scroller: { marginTop: -12 },
  content: { paddingHorizontal: 16, paddingTop: 28, paddingBottom: 48 },
  about: { marginVertical: 0 },
});

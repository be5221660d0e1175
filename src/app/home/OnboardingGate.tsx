import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { Button } from '@/components/buttons/Button';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { WaysOut } from '@/features/home/WaysOut';
import { navigate } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

/** Shown until a new member has answered the community's questions. */
export default function OnboardingGate() {
  const { userDetails, kyc_details } = useAppSelector(({ communityMetadata }) => communityMetadata);
  const { name, community_pic } = useAppSelector(({ community }) => community);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.community}>
        <View style={styles.ring}>
          <Avatar uri={community_pic} name={name} size={140} />
        </View>
        <Text style={styles.name}>{name}</Text>
      </View>
      <View style={styles.card}>
        <Text accessibilityRole="header" style={styles.title}>
          Hey {userDetails?.fn || 'there'} 👋 !
        </Text>
        <Text style={styles.text}>
          Let&apos;s get to know you better. Start your journey by answering a few quick onboarding questions.
        </Text>
        <Button label="Start now" dark onPress={() => navigate(kyc_details?.interest_required ? 'Interests' : 'KYC')} />
        <WaysOut />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.blackVar2 },
  content: { flexGrow: 1 },
  community: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  ring: { padding: 4, borderRadius: 76, backgroundColor: palette.pureWhite },
  name: { ...fontStyles.CircularStdMedium, fontSize: 22, textAlign: 'center', color: palette.pureWhite },
  card: {
    gap: 16,
    padding: 24,
    paddingBottom: 32,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: palette.pureWhite,
  },
  title: { ...fontStyles.CircularStdBold, fontSize: 24, color: palette.textBlack },
  text: { fontSize: 16, lineHeight: 22, color: palette.grayLight },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import type { CreatorRoutes } from '@/navigation/params/creator';
import { navigate } from '@/navigation/rootNavigation';

const STEPS = [
  ['Add partner', 'Select partner with whom you want to collaborate'],
  ['Verify partner', "OTP will be sent to partner's phone number for verification"],
  ['Select split type', 'Select how to want to share your earning with added collaborators'],
];

export default function CollaboratorIntroduction() {
  const { channelID = null, channelType = null } =
    useRoute<RouteProp<CreatorRoutes, 'CollaboratorIntroduction'>>().params ?? {};
  return (
    <>
      <ScreenHeader />
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <View style={styles.top}>
          <View aria-hidden style={styles.picture}>
            <Ionicons name="people" size={40} color={themeColors.primary_color} />
          </View>
          <Text role="heading" style={styles.title}>
            COLLABORATION
          </Text>
          <Text style={styles.text}>
            Launch an offering in collaboration with others and automatically share earnings with them
          </Text>
        </View>
        <View style={styles.card}>
          <Text style={textStyles.label}>Follow these steps to get started :</Text>
          {STEPS.map(([title, text], index) => (
            <View key={title} accessible style={styles.step}>
              <View style={styles.badge}>
                <Text style={styles.number}>{index + 1}</Text>
              </View>
              <View style={styles.stepTexts}>
                <Text style={textStyles.label}>{title}</Text>
                <Text style={textStyles.note}>{text}</Text>
              </View>
            </View>
          ))}
          <Button label="GET STARTED" onPress={() => navigate('AddCollaborator', { channelID, channelType })} />
        </View>
      </ScrollView>
    </>
  );
}

const disc = (size: number) =>
  ({ width: size, height: size, alignItems: 'center', justifyContent: 'center', borderRadius: size / 2 }) as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeColors.primary_color },
  content: { flexGrow: 1, justifyContent: 'center', gap: 24, padding: 16 },
  top: { alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  picture: { ...disc(75), backgroundColor: palette.pureWhite },
  title: { ...textStyles.title, letterSpacing: 1, color: palette.pureWhite },
  text: { ...textStyles.body, textAlign: 'center', color: palette.pureWhite },
  card: { gap: 20, padding: 20, borderRadius: 12, backgroundColor: palette.pureWhite },
  step: { flexDirection: 'row', gap: 12 },
  badge: { ...disc(32), backgroundColor: themeColors.primary_color },
  number: { ...textStyles.label, color: palette.pureWhite },
  stepTexts: { flex: 1 },
});

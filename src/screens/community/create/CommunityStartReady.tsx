import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import { Button } from '@/components/buttons/Button';
import { GradientButton } from '@/components/buttons/GradientButton';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { navigate } from '@/navigation/rootNavigation';
import { showSnackbar } from '@/state/snackbar';

import { termsOf, useDraft, writeDraft } from './draft';
import { invite } from './invite';
import { Sentence, Step } from './Step';

export default function CommunityStartReady() {
  const navigation = useNavigation();
  const draft = useDraft();
  const [isSaving, run] = useRequest(() => showSnackbar('Some details are missing'));

  async function finish() {
    await communityApi.editCommunityDetails(termsOf(draft));
    writeDraft({ isReady: true });
    if (navigation.isFocused()) navigate('CommunityFirstTimeFeed');
  }

  return (
    <Step
      top={null}
      footer={
        <>
          <Sentence centred parts={['Start Inviting Members to your', 'community']} />
          <Button label="Invite" onPress={invite} white />
        </>
      }
    >
      <View style={styles.news}>
        <View aria-hidden style={styles.tile}>
          <Ionicons name="people" size={48} color={themeColors.secondary_color} />
        </View>
        <Text style={textStyles.heading}>Your Community</Text>
        {!!draft.name && <Text style={styles.name}>{draft.name}</Text>}
        <Text style={textStyles.heading}>Is ready!</Text>
      </View>
      <GradientButton label="Lets Get Started" disabled={false} busy={isSaving} onPress={() => void run(finish)} />
    </Step>
  );
}

const styles = StyleSheet.create({
  news: { alignItems: 'center', gap: 8, marginTop: 96, marginBottom: 24 },
  tile: { marginBottom: 16, padding: 20, borderRadius: 24, backgroundColor: palette.itemSep },
  name: { ...textStyles.title, fontSize: 32, lineHeight: 40, textAlign: 'center' },
});

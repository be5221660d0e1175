import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { communityApi, ownMessage } from '@/api';
import { Button } from '@/components/buttons/Button';
import { GradientButton } from '@/components/buttons/GradientButton';
import { useForm } from '@/components/forms/useForm';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { target } from '@/navigation/rootNavigation';
import { showSnackbar } from '@/state/snackbar';

import { enterCommunity } from '../list/entries';
import { termsOf, useDraft, writeDraft } from './draft';
import { invite } from './invite';
import { Sentence, Step } from './Step';

export default function CommunityStartReady() {
  const draft = useDraft();
  const [isEntering, run] = useRequest(showSnackbar);

  function enter() {
    const { community_id = '', name, community_pic } = draft;
    const community = { _id: community_id, community_id, name, community_pic };
    void run(() => enterCommunity(community, target('CommunityFirstTimeFeed')));
  }

  const form = useForm({
    subject: 'Community',
    id: draft.community_id,
    staysInMemory: true,
    load: () => ({}),
    send: () =>
      communityApi
        .editCommunityDetails(termsOf(draft))
        .catch((reason: unknown) => Promise.reject({ message: ownMessage(reason, 'Some details are missing') })),
    done() {
      writeDraft({ isReady: true });
      return { ifLeft: 'Your community is ready', next: enter };
    },
  });

  return (
    <Step
      top={null}
      footer={
        <>
          <Sentence centred parts={['Start Inviting Members to your', 'community']} />
          <Button label="Invite" onPress={() => invite(draft)} white />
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
      <GradientButton label="Lets Get Started" disabled={false} busy={form.isBusy || isEntering} onPress={form.save} />
    </Step>
  );
}

const styles = StyleSheet.create({
  news: { alignItems: 'center', gap: 8, marginTop: 96, marginBottom: 24 },
  tile: { marginBottom: 16, padding: 20, borderRadius: 24, backgroundColor: palette.itemSep },
  name: { ...textStyles.title, fontSize: 32, lineHeight: 40, textAlign: 'center' },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { navigate } from '@/navigation/rootNavigation';
import { buildSettings } from '@/platform/buildValues';
import { useChannel } from '@/state/chat/chatHooks';

import { useConversation } from '../conversation/context';
import { otherMember } from '../otherMember';
import { Microphone } from '../voice/Microphone';
import { useMessageInputContext } from './MessageInputProvider';
import { shortcutsOf } from './rules';
import { isValidMessage } from './uploads';

function Shortcuts() {
  const { channel, kind, role, userId, name, image } = useConversation();
  const support_group = useChannel(channel, ({ data }) => data?.support_group);
  const offered = shortcutsOf(role, { id: channel.id, support_group }, buildSettings.creatorOnlyPollChannelId);

  function open(route: 'SendLockedMessage' | 'SendPoll') {
    const { verified = false } = (kind.name === 'direct' ? otherMember(channel, userId) : channel.data) ?? {};
    navigate(route, { channelID: channel.id, channelType: channel.type, to: name, toPic: image, verified });
  }

  return (
    <View style={styles.shortcuts}>
      {offered.lockedMessage && (
        <IconButton
          icon={<Text style={styles.rupee}>₹</Text>}
          label="Send a locked message"
          onPress={() => open('SendLockedMessage')}
        />
      )}
      {offered.poll && (
        <IconButton
          icon="stats-chart"
          label="Send a poll"
          size={20}
          color={palette.grayLight}
          onPress={() => open('SendPoll')}
        />
      )}
      <Microphone />
    </View>
  );
}

/** The send button if the composer has content, otherwise the shortcut buttons. Slow mode replaces both for a while. */
export function SendSlot() {
  const { text, uploads, editing, cooldown, sendMessage } = useMessageInputContext();
  if (cooldown) {
    return (
      <View
        accessible
        role="timer"
        aria-label={`Slow mode: ${cooldown} seconds left`}
        style={[styles.disc, styles.waiting]}
      >
        <Text style={styles.seconds}>{cooldown}</Text>
      </View>
    );
  }
  if (!text && !uploads.length && !editing) return <Shortcuts />;
  return (
    <IconButton
      icon={
        <View style={[styles.disc, !isValidMessage(text, uploads) && styles.waiting]}>
          <Ionicons name={editing ? 'checkmark' : 'arrow-up'} size={24} color={palette.pureWhite} />
        </View>
      }
      label="Send"
      onPress={sendMessage}
    />
  );
}

const styles = StyleSheet.create({
  shortcuts: { flexDirection: 'row' },
  rupee: { ...fontStyles.CircularStdMedium, fontSize: 22, color: palette.grayLight },
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: themeColors.primary_color,
  },
  waiting: { backgroundColor: palette.silver },
  seconds: { ...fontStyles.CircularStdMedium, fontSize: 16, color: palette.black },
});

import { StyleSheet, View } from 'react-native';

import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { useChannel } from '@/state/chat/chatHooks';

import { useConversation } from '../conversation/context';
import { JoinBar } from '../paywall/JoinBar';
import { Composer } from './Composer';
import { MessageInputProvider } from './MessageInputProvider';
import { rightsIn } from './rules';

/** The bottom of the conversation: the composer if the viewer may write, otherwise its replacement. */
export function ComposerSlot() {
  const { channel, kind, role } = useConversation();
  const granted = useChannel(channel, ({ state }) => state.rights);
  const rights = rightsIn(kind, role, granted);
  return (
    <BelowSnackbar>
      {rights.sendMessages && (
        <MessageInputProvider channel={channel} rights={rights}>
          <Composer />
        </MessageInputProvider>
      )}
      {kind.name === 'channel' && role.isMember && !rights.sendMessages && (
        <View style={styles.bar}>
          <Text style={styles.note}>Only admins can send message</Text>
        </View>
      )}
      {kind.name !== 'direct' && <JoinBar channel={channel} />}
    </BelowSnackbar>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: palette.inputBorder,
    backgroundColor: palette.pureWhite,
  },
  note: { fontSize: 15 },
});

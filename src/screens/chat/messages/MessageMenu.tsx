import Ionicons from '@expo/vector-icons/Ionicons';
import { setStringAsync } from 'expo-clipboard';
import { useEffect } from 'react';
import { Pressable, StyleSheet, Text as PlainText, View } from 'react-native';

import type { IconName } from '@/components/icons';
import { Sheet } from '@/components/overlays/Sheet';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import type { Message } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';

import { useConversation } from '../conversation/context';
import { creatorIdOf, useSpeaksForCommunity } from '../role';
import { deleteMessage, heldMessage, togglePin, toggleReaction } from './changes';
import { drawnAs } from './drawing';
import { menuEntriesOf, type MenuEntry } from './menu';
import { forgetVote, ownVoteOf } from './poll';
import { hasReacted, supportedReactions } from './reactions';

type Props = { message: Message; onClose: () => void };

/** Quick reactions and actions for a message. Visible while mounted. */
export default function MessageMenu({ message: chosen, onClose }: Props) {
  const { channel, kind, role, userId, reply, edit } = useConversation();
  const message = useChannel(channel, (chat) => heldMessage(chat, chosen.id)) ?? chosen;
  const creatorId = useChannel(channel, creatorIdOf);
  const isPublic = useChannel(channel, ({ data }) => data?.c_view === 'Public');
  const isNotice = drawnAs(message, useSpeaksForCommunity(channel, message.user.id)) === 'notice';
  const { canModerate } = role;
  const viewer = { kind: kind.name, userId, canModerate, creatorId, isPublic };
  const entries: MenuEntry[] = isNotice ? ['delete'] : menuEntriesOf(message, viewer);

  const react = (type: string) => toggleReaction(channel, message, userId, type);
  function retract() {
    react(ownVoteOf(message)!);
    void forgetVote(userId, message.id);
  }
  const actions: Record<MenuEntry, [title: string, icon: IconName, act: () => unknown]> = {
    retract: ['Retract Vote', 'remove-circle-outline', retract],
    reply: ['Reply', 'arrow-undo-outline', () => reply(message)],
    copy: ['Copy Message', 'copy-outline', () => setStringAsync(message.text)],
    edit: ['Edit message', 'pencil-outline', () => edit(message)],
    pin: ['Pin message', 'pin-outline', () => togglePin(channel, message)],
    unpin: ['Unpin message', 'pin', () => togglePin(channel, message)],
    delete: ['Delete message', 'trash-outline', () => deleteMessage(channel, message)],
  };
  const choose = (act: () => unknown) => {
    onClose();
    act();
  };

  const isGone = message.type === 'deleted';
  useEffect(() => {
    if (isGone) onClose();
  }, [isGone, onClose]);

  return (
    <Sheet visible onClose={onClose}>
      <View role="menu" aria-label="Message options">
        {!isNotice && (
          <View style={[styles.reactions, entries.length > 0 && styles.ruled]}>
            {supportedReactions.map(({ type, icon, name }) => (
              <Pressable
                key={type}
                role="checkbox"
                aria-label={name}
                aria-checked={hasReacted(message, type)}
                onPress={() => choose(() => react(type))}
                style={({ pressed }) => [
                  styles.reaction,
                  hasReacted(message, type) && styles.given,
                  pressed && styles.big,
                ]}
              >
                <PlainText allowFontScaling={false} style={styles.emoji}>
                  {icon}
                </PlainText>
              </Pressable>
            ))}
          </View>
        )}
        {entries.map((entry) => {
          const [title, icon, act] = actions[entry];
          const color = entry === 'delete' ? palette.danger : palette.black;
          return (
            <Pressable
              key={entry}
              role="menuitem"
              aria-label={title}
              onPress={() => choose(act)}
              style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
            >
              <Ionicons name={icon} size={22} color={color} />
              <Text style={[styles.title, { color }]}>{title}</Text>
            </Pressable>
          );
        })}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  reactions: { flexDirection: 'row', justifyContent: 'space-evenly', paddingTop: 4, paddingBottom: 16 },
  ruled: { marginBottom: 8, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: palette.seperator },
  reaction: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: palette.itemSep,
  },
  given: { backgroundColor: palette.chipBorder },
  big: { transform: [{ scale: 1.15 }] },
  emoji: { fontSize: 28, color: palette.black },
  entry: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 20 },
  pressed: { backgroundColor: palette.itemSep },
  title: { fontSize: 16 },
});

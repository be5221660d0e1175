import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import type { Message } from '@/platform/chat/client';
import { isIoS } from '@/platform/os';

import { useConversation } from '../conversation/context';
import { useChatTheme } from '../look/themes';
import { useSpeaksForCommunity } from '../role';
import { drawnAs, hasFailed } from './drawing';
import { LockedBanner } from './LockedCard';
import { MessageContent } from './MessageContent';
import { MessageFooter } from './MessageFooter';
import { Notice } from './Notice';
import { NotSent } from './NotSent';
import { HOLD, opensMenu, RowContext } from './row';

type Props = {
  message: Message;
  /** A run is a series of consecutive messages from one sender. */
  startsRun: boolean;
  endsRun: boolean;
  /** Highlights the row after a jump to it. */
  isMarked?: boolean;
};

export const MessageRow = memo(function MessageRow({ message, startsRun, endsRun, isMarked = false }: Props) {
  const { channel, kind, role, userId, isInterestBased, openMenu: openMenuOf } = useConversation();
  const theme = useChatTheme(isInterestBased);
  const look = drawnAs(message, useSpeaksForCommunity(channel, message.user.id));
  if (look === 'nothing') return null;
  const openMenu = () => openMenuOf(message);
  if (look === 'notice') {
    const mayDelete = role.canModerate && kind.name !== 'direct';
    return <Notice text={message.text} label={theme.label} openMenu={mayDelete ? openMenu : undefined} />;
  }

  const isOwn = message.user.id === userId;
  const isLocked = look === 'locked';
  return (
    <RowContext value={{ message, isOwn, theme, openMenu }}>
      <View
        testID="message"
        style={[styles.row, isOwn && styles.own, startsRun && styles.first, isLocked && styles.locked]}
      >
        {isMarked && <View testID="marked" style={styles.mark} />}
        <Pressable accessible={false} delayLongPress={HOLD} {...opensMenu(openMenu)}>
          {isLocked && isIoS && kind.name === 'direct' ? (
            <LockedBanner />
          ) : (
            <MessageContent isLocked={isLocked} startsRun={startsRun} endsRun={endsRun} />
          )}
        </Pressable>
        {hasFailed(message) ? <NotSent /> : <MessageFooter />}
      </View>
    </RowContext>
  );
});

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', paddingHorizontal: 15, paddingTop: 1, paddingBottom: 2 },
  own: { alignItems: 'flex-end' },
  first: { paddingTop: 8 },
  locked: { paddingTop: 10, paddingBottom: 10 },
  mark: { ...StyleSheet.absoluteFill, backgroundColor: palette.chatMark },
});

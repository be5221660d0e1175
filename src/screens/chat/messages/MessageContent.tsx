import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import type { Attachment } from '@/platform/chat/client';

import { VoiceMessageAttachment } from '../voice/VoiceMessageAttachment';
import { blocksOf, hasFailed, isOnlyEmojis, kindOfAttachment } from './drawing';
import { FileAttachment } from './FileAttachment';
import { Gallery } from './Gallery';
import { LinkPreview } from './LinkPreview';
import { LockedCard } from './LockedCard';
import { MessageText } from './MessageText';
import { NameLine } from './NameLine';
import { PollAttachment } from './PollAttachment';
import { Quote } from './Quote';
import { FRAME, useRow } from './row';
import { TimeLine } from './TimeLine';

/** Each of these attachments renders its own `TimeLine`. */
function OtherAttachment({ attachment }: { attachment: Attachment }) {
  switch (kindOfAttachment(attachment)) {
    case 'voice-message':
      return <VoiceMessageAttachment attachment={attachment} />;
    case 'poll':
      return <PollAttachment options={attachment.votingOptions} />;
    case 'giphy':
      return <Gallery media={[attachment]} />;
    default:
      return <LinkPreview attachment={attachment} />;
  }
}

type Props = { isLocked: boolean; startsRun: boolean; endsRun: boolean };

/** The message bubble and its content. */
export function MessageContent({ isLocked, startsRun, endsRun }: Props) {
  const { message, isOwn, theme } = useRow();
  const { gallery, files, others } = blocksOf(message.attachments);
  const isBare = !isLocked && isOnlyEmojis(message);
  const isTinted = isOwn && !others.length && !hasFailed(message);
  const backgroundColor = isOwn && isLocked ? palette.ownBubble : isTinted ? theme.ownBubble : theme.otherBubble;
  const hasText = !!message.text.trim() || !(gallery.length || files.length || others.length);

  return (
    <View
      style={[
        styles.bubble,
        { maxWidth: theme.bubbleWidth },
        !isBare && [styles.filled, { backgroundColor }],
        endsRun && (isOwn ? styles.ownTail : styles.otherTail),
      ]}
    >
      <NameLine startsRun={startsRun} />
      {isLocked && <LockedCard />}
      {message.quoted_message && <Quote quoted={message.quoted_message} />}
      {gallery.length > 0 && <Gallery media={gallery} />}
      {files.map((file, index) => (
        <FileAttachment key={index} attachment={file} />
      ))}
      {files.length > 0 && <TimeLine />}
      {hasText && <MessageText isBare={isBare} />}
      {others.map((attachment, index) => (
        <OtherAttachment key={index} attachment={attachment} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: { gap: 2, padding: FRAME, borderRadius: 16 },
  filled: { boxShadow: '0 1px 1px rgba(0, 0, 0, 0.14)' },
  ownTail: { borderBottomEndRadius: 4 },
  otherTail: { borderBottomStartRadius: 4 },
});

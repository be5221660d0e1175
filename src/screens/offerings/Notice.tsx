import { StyleSheet } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { stageOf, type WithStatus } from '@/features/selling/status';
import { supportChat } from '@/state/chat/supportChat';

const KNOW_MORE = 'Contact Team Zove to know more';

const contactZove = () => void supportChat.openConversations();

/** White text, for a coloured box. */
export const BoxText = ({ children }: { children: string }) => <Text style={styles.text}>{children}</Text>;

export const ContactLink = () => (
  <Touchable label={KNOW_MORE} onPress={contactZove} style={styles.centred}>
    <Text style={[styles.text, styles.link]}>{KNOW_MORE}</Text>
  </Touchable>
);

type Props = { text: string; link?: string; /** Green instead of orange. */ isDone?: boolean };

/** A message from the platform's team. Pressing it opens the support chat. */
export const Notice = ({ text, link = KNOW_MORE, isDone = false }: Props) => (
  <Touchable label={`${text} ${link}`} onPress={contactZove} style={[styles.box, isDone && styles.done]}>
    <BoxText>{text}</BoxText>
    <Text style={[styles.text, styles.link]}>{link}</Text>
  </Touchable>
);

type Noun = 'group' | 'webinar';

/** Shows the owner the state of their request, until it is published. */
export function RequestNotice({ record, noun }: { record: WithStatus; noun: Noun }) {
  const stage = stageOf(record);
  if (stage !== 'waiting' && stage !== 'rejected') return null;
  const text =
    stage === 'waiting'
      ? '⏰ Team Zove will get in touch with you under 24 working hours to proceed ahead!'
      : `❎ Your ${noun} request is rejected by Team Zove. Contact us to know more!`;
  return <Notice text={text} link="Contact Team Zove" />;
}

/** Shows the owner why the platform ended the sale. */
export const CompletedNotice = ({ noun, reason }: { noun: Noun; reason?: string }) => (
  <Notice
    text={`Your ${noun} is marked completed by Zove for following reason -\n\n${reason || 'Please contact team zove to know more'}`}
  />
);

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch', gap: 8, padding: 16, borderRadius: 12, backgroundColor: palette.deepOrange },
  done: { backgroundColor: palette.offerGreen },
  centred: { justifyContent: 'center' },
  text: { ...textStyles.label, fontSize: 15, textAlign: 'center', color: palette.pureWhite },
  link: { fontSize: 14, textDecorationLine: 'underline' },
});

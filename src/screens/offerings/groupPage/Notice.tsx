import { StyleSheet } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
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

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch', gap: 8, padding: 16, borderRadius: 12, backgroundColor: palette.deepOrange },
  done: { backgroundColor: palette.offerGreen },
  centred: { justifyContent: 'center' },
  text: { ...textStyles.label, fontSize: 15, textAlign: 'center', color: palette.pureWhite },
  link: { fontSize: 14, textDecorationLine: 'underline' },
});

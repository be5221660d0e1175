import { I18nManager, StyleSheet, Text, View } from 'react-native';

import { openWrittenLink } from '@/components/messages/openWrittenLink';
import { cutAtLinks } from '@/lib/format/links';

import { INSET, menuAction, menuAround, useRow } from './row';
import { TimeLine, TimeRoom } from './TimeLine';

/** Right-to-left text can end on either side, so the time can't share its last line. */
const RIGHT_TO_LEFT = /[\u0590-\u08FF]/;

/** The message's text. The time is placed in the last line if it fits. */
export function MessageText({ isBare }: { isBare: boolean }) {
  const { message, theme, openMenu } = useRow();
  const parts = cutAtLinks(message.text.trim());
  // VoiceOver couldn't reach links inside. Their messages have the menu at the time.
  const isWhole = !parts.some(({ address }) => address);
  const isTimeInLine = !isBare && !I18nManager.isRTL && !RIGHT_TO_LEFT.test(message.text);
  return (
    <View {...(isWhole && menuAround(openMenu))} style={isBare && styles.bare}>
      <Text {...menuAction(openMenu)} style={[styles.text, theme.text, isBare && styles.emojis]}>
        {parts.map(({ text, address }, index) =>
          address ? (
            <Text
              key={index}
              role="link"
              onPress={() => openWrittenLink(address)}
              onLongPress={openMenu}
              style={[styles.link, { color: theme.accent }]}
            >
              {text}
            </Text>
          ) : (
            text
          ),
        )}
        {isTimeInLine && <TimeRoom />}
      </Text>
      <TimeLine onPicture={isBare} style={isTimeInLine && styles.inLine} />
    </View>
  );
}

const styles = StyleSheet.create({
  bare: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end' },
  text: { maxWidth: '100%', paddingHorizontal: INSET, paddingVertical: 2, lineHeight: 22 },
  emojis: { paddingHorizontal: 0, paddingEnd: 4, fontSize: 40, lineHeight: 50 },
  link: { textDecorationLine: 'underline' },
  inLine: { position: 'absolute', end: 0, bottom: 0 },
});

import { I18nManager, StyleSheet, Text, View } from 'react-native';

import { openWrittenLink } from '@/components/messages/openWrittenLink';
import { cutAtLinks } from '@/lib/format/links';

import { INSET, opensMenu, useRow } from './row';
import { TimeLine, TimeRoom } from './TimeLine';

/** Right-to-left text can end on either side, so the time can't share its last line. */
const RIGHT_TO_LEFT = /[\u0590-\u08FF]/;

/** The message's text. The time is placed in the last line if it fits. */
export function MessageText({ isBare }: { isBare: boolean }) {
  const { message, theme, openMenu } = useRow();
  // No `onLongPress` here: screen readers would announce the text as a link.
  const { accessibilityActions, onAccessibilityAction } = opensMenu(openMenu);
  const isTimeInLine = !isBare && !I18nManager.isRTL && !RIGHT_TO_LEFT.test(message.text);
  return (
    <View style={isBare && styles.bare}>
      <Text
        accessibilityActions={accessibilityActions}
        onAccessibilityAction={onAccessibilityAction}
        style={[styles.text, theme.text, isBare && styles.emojis]}
      >
        {cutAtLinks(message.text.trim()).map(({ text, address }, index) =>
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

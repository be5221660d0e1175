import { StyleSheet, Text, View } from 'react-native';

import { cutAtLinks } from '@/components/format/links';
import { openOrTell } from '@/components/openOrTell';

import { INSET, opensMenu, useRow } from './row';
import { TimeLine } from './TimeLine';

/** The member's own words. The time stands beside a short text, and under a long one. */
export function MessageText({ isBare }: { isBare: boolean }) {
  const { message, theme, openMenu } = useRow();
  return (
    <View style={styles.block}>
      <Text {...opensMenu(openMenu)} style={[styles.text, theme.text, isBare && styles.emojis]}>
        {cutAtLinks(message.text.trim()).map(({ text, address }, index) =>
          address ? (
            <Text
              key={index}
              role="link"
              onPress={() => void openOrTell(address)}
              onLongPress={openMenu}
              style={[styles.link, { color: theme.accent }]}
            >
              {text}
            </Text>
          ) : (
            text
          ),
        )}
      </Text>
      <TimeLine onPicture={isBare} style={styles.time} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end' },
  text: { flexShrink: 1, maxWidth: '100%', paddingHorizontal: INSET, paddingVertical: 2, lineHeight: 22 },
  emojis: { paddingHorizontal: 0, paddingEnd: 4, fontSize: 40, lineHeight: 50 },
  link: { textDecorationLine: 'underline' },
  time: { marginStart: 'auto' },
});

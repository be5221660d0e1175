import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';

import { Image } from '@/components/pictures/Image';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import type { QuotedMessage } from '@/platform/chat/client';

import { useConversation } from '../conversation/context';
import { RowButton } from './row';
import { summaryOf } from './summary';
import { useSenderLine } from './useSenderLine';

/** The quoted message in a reply. Pressing it jumps to the original. */
export function Quote({ quoted }: { quoted: QuotedMessage }) {
  const { goToMessage } = useConversation();
  const { text: name, color } = useSenderLine(quoted.user) ?? { text: 'You', color: palette.offerGreen };
  const { icon, text, picture } = summaryOf(quoted);
  return (
    <RowButton
      aria-label={`Reply to ${name ?? 'a message'}: ${text}`}
      onPress={() => quoted.type !== 'deleted' && goToMessage(quoted.id)}
      style={styles.box}
    >
      <View style={[styles.bar, { backgroundColor: color }]} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[styles.name, { color }]}>
          {name}
        </Text>
        <Text numberOfLines={2} style={styles.text}>
          {icon && <Ionicons name={icon} size={13} />}
          {icon && ' '}
          {text}
        </Text>
      </View>
      {picture ? <Image source={picture} contentFit="cover" style={styles.picture} /> : null}
    </RowButton>
  );
}

const styles = StyleSheet.create({
  box: { minWidth: 120, flexDirection: 'row', overflow: 'hidden', borderRadius: 12, backgroundColor: palette.chatCard },
  bar: { width: 4 },
  words: { flexGrow: 1, flexShrink: 1, paddingHorizontal: 8, paddingVertical: 6 },
  name: { ...fontStyles.CircularStdMedium, fontSize: 13, lineHeight: 18 },
  text: { fontSize: 14, lineHeight: 18, color: palette.grayLight },
  picture: { width: 48 },
});

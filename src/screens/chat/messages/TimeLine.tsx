import dayjs from 'dayjs';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { palette } from '@/config/palette';

import { useConversation } from '../conversation/context';
import { hasFailed } from './drawing';
import { INSET, useRow } from './row';
import { Ticks } from './Ticks';

type Props = { onPicture?: boolean; style?: StyleProp<ViewStyle> };

/** When the message was sent, whether it was edited, and how far an own one has got. */
export function TimeLine({ onPicture = false, style }: Props) {
  const { channel } = useConversation();
  const { message, isOwn, theme } = useRow();
  const colors = onPicture ? { color: palette.pureWhite, readColor: palette.pureWhite } : { readColor: theme.accent };
  const time = message.created_at ? dayjs(message.created_at).format('h:mm A') : '';
  return (
    <View pointerEvents="none" style={[styles.line, onPicture && styles.pill, style]}>
      <Text style={[styles.time, onPicture && styles.light]}>{(message.msg_edited ? '(edited) ' : '') + time}</Text>
      {isOwn && !hasFailed(message) && <Ticks channel={channel} message={message} {...colors} />}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { alignSelf: 'flex-end', flexDirection: 'row', alignItems: 'center', gap: 3, paddingHorizontal: INSET - 2 },
  pill: { paddingVertical: 2, borderRadius: 10, backgroundColor: palette.pictureShade },
  time: { fontSize: 10, lineHeight: 16, color: palette.lightBlack },
  light: { color: palette.pureWhite },
});

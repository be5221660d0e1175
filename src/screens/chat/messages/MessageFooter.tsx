import { StyleSheet, Text, View } from 'react-native';

import { palette } from '@/config/palette';

import { useConversation } from '../conversation/context';
import { toggleReaction } from './changes';
import { chipsOf } from './reactions';
import { RowButton, useRow } from './row';

/** The message's reaction chips. Pressing one toggles the viewer's reaction. */
export function MessageFooter() {
  const { channel, userId } = useConversation();
  const { message, isOwn, theme } = useRow();
  const chips = chipsOf(message);
  if (!chips.length) return null;
  return (
    <View style={[styles.chips, isOwn && styles.own, { maxWidth: theme.bubbleWidth }]}>
      {chips.map(({ type, icon, name, count, isOwnReaction }) => (
        <RowButton
          key={type}
          role="checkbox"
          aria-label={`${name}, ${count}`}
          aria-checked={isOwnReaction}
          hitSlop={{ top: 6, bottom: 12 }}
          onPress={() => toggleReaction(channel, message, userId, type)}
          style={[styles.chip, isOwn && styles.ownChip, isOwn && !isOwnReaction && styles.borderless]}
        >
          <Text style={[styles.text, isOwnReaction && styles.given]}>{`${icon} ${count}`}</Text>
        </RowButton>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, paddingTop: 3, paddingBottom: 4 },
  own: { justifyContent: 'flex-end' },
  chip: {
    minWidth: 44,
    minHeight: 26,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 13,
    borderColor: palette.chipBorder,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 1px 1px rgba(0, 0, 0, 0.1)',
  },
  ownChip: { backgroundColor: palette.ownBubble },
  borderless: { borderColor: palette.ownBubble },
  text: { fontSize: 12, fontVariant: ['tabular-nums'], color: palette.black },
  given: { fontWeight: '700' },
});

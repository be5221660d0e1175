import { StyleSheet, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { AuthorName } from '@/features/people/AuthorName';
import { VerifiedBadge } from '@/features/people/VerifiedBadge';
import type { ChatRecipient } from '@/navigation/params/chat';

/** Shows which chat a form sends to. */
export function RecipientRow({ to, toPic, verified, unnamed = '' }: Partial<ChatRecipient> & { unnamed?: string }) {
  const name = to || unnamed;
  return (
    <View style={styles.row}>
      <Text style={textStyles.note}>To</Text>
      {!!(toPic || name) && <Avatar uri={toPic} name={name} size={toPic ? 50 : 40} />}
      <AuthorName name={name} />
      {verified && <VerifiedBadge size={16} color={themeColors.primary_color} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 12,
    backgroundColor: palette.itemSep,
  },
});

import { StyleSheet, Text, View } from 'react-native';

import type { LockedMessageRecord } from '@/api/account/lockedMessages';
import { Avatar } from '@/components/avatars/Avatar';
import { textStyles } from '@/config/textStyles';

type Authored = Partial<
  Pick<
    LockedMessageRecord,
    'creatorFirstName' | 'creatorLastName' | 'creatorUserName' | 'creatorProfilePic' | 'created_at'
  >
>;

export function CreatorRow({ item }: { item: Authored }) {
  const { creatorFirstName, creatorLastName, creatorUserName, creatorProfilePic } = item;
  return (
    <View style={styles.row}>
      <Avatar uri={creatorProfilePic} name={creatorFirstName} size={50} />
      <View style={styles.names}>
        <Text numberOfLines={2} style={textStyles.label}>
          {[creatorFirstName, creatorLastName].filter(Boolean).join(' ')}
        </Text>
        {!!creatorUserName && (
          <Text numberOfLines={1} style={textStyles.note}>
            @{creatorUserName}
          </Text>
        )}
      </View>
      <Text style={styles.date}>{item.created_at}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  names: { flex: 1 },
  date: { ...textStyles.caption, maxWidth: 80, textAlign: 'right' },
});

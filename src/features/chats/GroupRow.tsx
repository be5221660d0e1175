import { StyleSheet, Text as PlainText, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { navigate } from '@/navigation/rootNavigation';
import type { ChatChannelType } from '@/platform/chat/client';

import { sizeText } from './countText';
import { networkStyles } from './networkStyles';
import { Lock, useIsLocked } from './paidFeature';

/** A group or channel. `id` and `type` are those of its chat. */
export type ListedGroup = { id: string; type: string; name?: string; pic?: string; member_count?: number };

/** Opens a group or channel in the networking theme. */
export const openInterestGroup = ({ id, type }: ListedGroup) =>
  navigate(type === 'Groups' ? 'GroupChat' : 'ChannelChat', {
    channelID: id,
    channelType: type as ChatChannelType,
    isInterestBased: true,
  });

type Props = { group: ListedGroup; offersJoin?: boolean; onPress: () => void };

export function GroupRow({ group: { type, name, pic, member_count }, offersJoin = false, onPress }: Props) {
  const isLocked = useIsLocked('groups');
  const wording = useWording();
  const size = sizeText(member_count, type === 'BroadcastChannel' ? 'Subscriber' : 'Member');
  const label = [name, size, offersJoin && wording('Join'), offersJoin && isLocked && 'locked'];
  return (
    <Touchable
      label={label.filter(Boolean).join(', ')}
      testID={`chat:${name}`}
      onPress={onPress}
      style={networkStyles.card}
    >
      <Avatar uri={pic} name={name} size={46} fontSize={20} />
      <View style={networkStyles.lines}>
        <PlainText numberOfLines={1} style={networkStyles.name}>
          {name}
        </PlainText>
        <Text style={networkStyles.grey}>{size}</Text>
      </View>
      {offersJoin && (
        <View style={styles.join}>
          {isLocked && <Lock />}
          <Text style={styles.joinLabel}>Join</Text>
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  join: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: themeColors.primary_color,
  },
  joinLabel: { ...fontStyles.CircularStdMedium, fontSize: 14, color: palette.pureWhite },
});

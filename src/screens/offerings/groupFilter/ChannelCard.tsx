import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, Text, View } from 'react-native';

import type { GroupListItem, GroupListType } from '@/api/account/automationGroups';
import { Avatar } from '@/components/avatars/Avatar';
import { Touchable } from '@/components/buttons/Touchable';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { cardColors, statusBadge } from '@/features/selling/status';
import { StatusBadge } from '@/features/selling/StatusBadge';
import { formatTime } from '@/lib/format/time';
import { push } from '@/navigation/rootNavigation';

import { isWhatsApp, messengerOf } from '../groupPage/kinds';

const DAY = 'MMM DD, YYYY';

function factsOf(item: GroupListItem, type: GroupListType) {
  if (type !== 'purchase') return { date: formatTime(item.createdAt, DAY), badge: statusBadge(item, 'card') };
  return {
    date: formatTime(item.c_plan_array?.[0]?.expires_at, DAY) || 'Lifetime',
    badge:
      item.sub_status === 'active'
        ? { text: 'Active', color: cardColors.green }
        : { text: 'Expired', color: cardColors.red },
  };
}

export function ChannelCard({ item, type }: { item: GroupListItem; type: GroupListType }) {
  const { date, badge } = factsOf(item, type);
  const messenger = messengerOf(item);
  const color = themeColors.primary_color;
  return (
    <Touchable
      label={[item.c_n, messenger.name, date, badge?.text.trim()].filter(Boolean).join(', ')}
      onPress={() => item._id && push('AutomationGroupSingleDetailedPage', { channelID: item._id })}
      style={styles.card}
    >
      <View style={[styles.ring, { borderColor: isWhatsApp(item) ? '#589D68' : '#1E96C8' }]}>
        <Avatar uri={item.c_pic} name={item.c_n} size={51} />
        <View style={[styles.messenger, { backgroundColor: messenger.color }]}>
          <Ionicons name={messenger.icon} size={13} color={palette.pureWhite} />
        </View>
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={textStyles.label}>
          {item.c_n}
        </Text>
        <View style={styles.facts}>
          <View style={styles.date}>
            {type === 'purchase' ? (
              <MaterialIcons name="lock-clock" size={16} color={color} />
            ) : (
              <Ionicons name="calendar" size={16} color={color} />
            )}
            <Text style={textStyles.note}>{date}</Text>
          </View>
          {badge && <StatusBadge {...badge} small />}
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginHorizontal: 16,
    marginVertical: 6,
    padding: 12,
    borderRadius: 12,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.14)',
  },
  ring: { width: 55, height: 55, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 28 },
  messenger: {
    position: 'absolute',
    right: -8,
    bottom: -6,
    width: 25,
    height: 25,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 13,
    borderColor: palette.pureWhite,
  },
  texts: { flex: 1, gap: 4 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 4 },
  date: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});

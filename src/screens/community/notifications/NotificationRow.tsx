import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import type { NotificationItem } from '@/api/community/notifications';
import { Avatar } from '@/components/avatars/Avatar';
import { Image } from '@/components/pictures/Image';
import { Html } from '@/components/text/Html';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { useClock } from '@/lib/clock';
import { readHtml } from '@/lib/readHtml';
import { withQuery } from '@/platform/address';
import { useAppSelector } from '@/state/store';

import { attachmentOf, badgeOf, timeText } from './looks';

/** The ground of a row that was read. */
export const READ_COLOR = '#FBFBFB';

type Props = { item: NotificationItem; onPress: () => void };

const smaller = (address: string | undefined, width: string) => address && withQuery(address, { width });

export function NotificationRow({ item, onPress }: Props) {
  const wasPressed = useAppSelector(({ optimizeSlice }) => !!optimizeSlice.markRead?.includes(item.id));
  const isRead = item.is_read || wasPressed;
  const { first_name, last_name, profile_pic_url } = item.user_details ?? {};
  const text = readHtml(item.text)
    .map((run) => run.text)
    .join('');
  const time = useClock(() => timeText(item.updated_at));
  const badge = badgeOf(item.action);
  const { sign, picture } = attachmentOf(item.activity_attachment);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isRead ? undefined : `Unread: ${text}, ${time}`}
      onPress={onPress}
      style={({ pressed }) => [styles.row, !isRead && styles.unread, pressed && styles.pressed]}
    >
      <View>
        <Avatar uri={smaller(profile_pic_url, '200')} name={first_name || last_name} size={60} fontSize={24} />
        {badge && (
          <View style={styles.badge}>
            <Ionicons name={badge.icon} size={14} color={badge.color} />
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <Html numberOfLines={3} style={styles.text}>
          {item.text}
        </Html>
        <Text style={styles.time}>{time}</Text>
      </View>
      {sign && (
        <View style={styles.attachment}>
          <View style={[StyleSheet.absoluteFill, styles.tint]} />
          <Ionicons name={sign} size={24} color={themeColors.primary_color} />
        </View>
      )}
      {picture && <Image source={smaller(picture, '150')} transition={150} style={styles.attachment} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: READ_COLOR,
  },
  unread: { backgroundColor: '#F1F4FF' },
  pressed: { opacity: 0.6 },
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -2,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.pureWhite,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.2)',
  },
  texts: { flex: 1, gap: 4 },
  text: { maxWidth: 300, fontSize: 15, lineHeight: 20, color: palette.textBlack },
  time: { fontSize: 12, color: palette.grayLight },
  attachment: {
    width: 50,
    height: 50,
    borderRadius: 8,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.grayVar3,
  },
  tint: { opacity: 0.12, backgroundColor: themeColors.primary_color },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { unreadText } from '@/features/chats/countText';
import { pluralize } from '@/lib/format/words';

type Props = { unread: number; isBusy: boolean; onPress: () => void };

/** Scrolls to the newest message and shows the unread count. */
export const NewestButton = ({ unread, isBusy, onPress }: Props) => (
  <Pressable
    role="button"
    aria-label={unread ? `${unread} new ${pluralize('message', unread)}` : 'Newest messages'}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    {isBusy ? (
      <ActivityIndicator color={palette.grayLight} />
    ) : (
      <Ionicons name="chevron-down" size={24} color={palette.grayLight} />
    )}
    {unread > 0 && (
      <View style={styles.badge}>
        <Text style={styles.count}>{unreadText(unread)}</Text>
      </View>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.pureWhite,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.25)',
  },
  pressed: { backgroundColor: palette.itemSep },
  badge: {
    position: 'absolute',
    top: -10,
    minWidth: 20,
    paddingHorizontal: 6,
    borderRadius: 10,
    backgroundColor: themeColors.primary_color,
  },
  count: {
    ...fontStyles.CircularStdMedium,
    fontSize: 12,
    lineHeight: 20,
    textAlign: 'center',
    color: palette.pureWhite,
  },
});

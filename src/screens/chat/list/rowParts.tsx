import { StyleSheet, Text, View } from 'react-native';

import { unreadText } from '@/features/chats/countText';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

export const UnreadBadge = ({ count }: { count: number }) =>
  count > 0 && (
    <View accessible aria-label={`${unreadText(count)} unread`} style={styles.badge}>
      <Text style={styles.count}>{unreadText(count)}</Text>
    </View>
  );

/** Positioned at the top right of an avatar. */
export const OnlineDot = () => <View accessible role="img" aria-label="Online" style={styles.dot} />;

const styles = StyleSheet.create({
  badge: {
    minWidth: 20,
    minHeight: 20,
    paddingHorizontal: 6,
    borderRadius: 10,
    justifyContent: 'center',
    backgroundColor: themeColors.primary_color,
  },
  count: { ...fontStyles.CircularStdMedium, fontSize: 12, textAlign: 'center', color: palette.pureWhite },
  dot: {
    position: 'absolute',
    top: 1,
    right: 0,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: palette.green,
    boxShadow: `0 0 0 2px ${palette.pureWhite}`,
  },
});

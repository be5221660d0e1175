import { StyleSheet, Text, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { unreadText } from './countText';

export const UnreadBadge = ({ count }: { count: number }) =>
  count > 0 && (
    <View accessible aria-label={`${unreadText(count)} unread`} style={styles.badge}>
      <Text style={styles.count}>{unreadText(count)}</Text>
    </View>
  );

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
});

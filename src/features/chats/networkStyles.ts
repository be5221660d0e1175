import { StyleSheet } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

/** The networking theme: a light grey page with white cards. */
export const networkStyles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.itemSep },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    marginBottom: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: palette.pureWhite,
  },
  pressed: { opacity: 0.6 },
  lines: { flex: 1, gap: 4 },
  name: { ...fontStyles.CircularStdMedium, fontSize: 16, color: palette.textBlack },
  grey: { fontSize: 14, lineHeight: 20, color: palette.grayLight },
});

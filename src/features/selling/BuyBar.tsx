import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/components/icons';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { palette } from '@/config/palette';

import { ActionButton } from './ActionButton';

type Props = { icon?: IconName; label?: string; isDark?: boolean; onPress?: () => void; children: ReactNode };

/** The bar at the bottom of a sales page: the price, given as `children`, and the button that buys, if it is on sale. */
export const BuyBar = ({ icon = 'cart', label = 'BUY NOW', isDark, onPress, children }: Props) => (
  <BelowSnackbar style={[styles.bar, isDark ? styles.dark : styles.light]}>
    <View style={styles.price}>{children}</View>
    {onPress && (
      <View style={styles.button}>
        <ActionButton
          icon={icon}
          label={label}
          color={palette.pureWhite}
          background={palette.offerGreen}
          onPress={onPress}
        />
      </View>
    )}
  </BelowSnackbar>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  light: { backgroundColor: palette.pureWhite, boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.12)' },
  dark: { backgroundColor: palette.black },
  price: { flex: 1 },
  button: { minWidth: 128, minHeight: 48 },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { OfferCheckResult } from '@/api/account/coupons';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { Announced } from '@/components/text/Announced';
import { Button } from '@/components/buttons/Button';
import { DialogButton } from '@/components/dialogs/DialogButton';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { FormField } from '@/components/forms/FormField';
import { IconButton } from '@/components/buttons/IconButton';
import { Loader } from '@/components/query/Loader';
import { useRequest } from '@/components/query/useRequest';
import { couponText } from './prices';

type Props = {
  coupon: OfferCheckResult | undefined;
  onChange: (coupon: OfferCheckResult | undefined) => void;
  /** Validates a code with the backend. Rejects if it is invalid. */
  check: (code: string) => Promise<OfferCheckResult>;
};

const INVALID = 'Please enter a valid coupon code';

/** Shows the applied coupon, and a dialog to enter one. */
export function CouponCodeBlock({ coupon, onChange, check }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const [code, setCode] = useState('');
  // Errors are shown in the dialog, because it covers the snackbar.
  const [problem, setProblem] = useState<string>();
  const [isChecking, run] = useRequest(setProblem);

  const apply = () =>
    void run(async () => {
      setProblem(undefined);
      const accepted = code.trim() && (await check(code).catch(() => undefined));
      if (!accepted) return INVALID;
      onChange(accepted);
      setIsOpen(false);
    });

  function open() {
    setProblem(undefined);
    setIsOpen(true);
  }

  return (
    <View>
      {coupon && (
        <View style={styles.applied}>
          <Ionicons name="gift" size={18} color={palette.offerGreen} />
          <Announced style={styles.appliedText}>{couponText(coupon)}</Announced>
          <IconButton
            icon="close"
            label="Remove coupon"
            size={20}
            color={palette.offerGreen}
            onPress={() => onChange(undefined)}
          />
        </View>
      )}
      <Button label="Have a coupon code?" onPress={open} quiet />
      <DialogFrame label="Coupon" visible={isOpen} onClose={() => setIsOpen(false)} dim={0.5} style={styles.dialog}>
        {isChecking ? (
          <Loader height={112} />
        ) : (
          <>
            <FormField
              label="Coupon code"
              placeholder="Enter coupon"
              value={code}
              onChangeText={setCode}
              onSubmitEditing={apply}
              error={!!problem}
              autoFocus
              autoCapitalize="none"
              autoCorrect={false}
              returnKeyType="done"
            />
            {problem && <Announced style={styles.problem}>{problem}</Announced>}
            <DialogButton label="APPLY" color={themeColors.primary_color} onPress={apply} style={styles.apply} />
          </>
        )}
      </DialogFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  applied: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 12,
    borderRadius: 12,
    backgroundColor: palette.greenBase3,
  },
  appliedText: { ...fontStyles.CircularStdMedium, flex: 1, fontSize: 14, color: palette.offerGreen },
  dialog: {
    gap: 8,
    padding: 20,
    paddingBottom: 8,
    borderRadius: 16,
    backgroundColor: palette.pureWhite,
  },
  problem: { fontSize: 14, lineHeight: 20, color: palette.danger },
  apply: { alignSelf: 'flex-end' },
});

import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { type ApiResult, errorMessage, isUnanswered, ownMessage } from '@/api';
import type { OfferCheckResult } from '@/api/account/coupons';
import { DialogButton } from '@/components/dialogs/DialogButton';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { FieldScroll } from '@/components/forms/FieldScroll';
import { FormField } from '@/components/forms/FormField';
import { Loader } from '@/components/query/Loader';
import { useRequest } from '@/components/query/useRequest';
import { Announced } from '@/components/text/Announced';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { showSnackbar } from '@/state/snackbar';

/** For a check that the backend couldn't answer: the code may well be valid. Returns undefined if it was refused. */
export function noVerdict(reason: unknown) {
  const { status = 0 } = reason as Partial<ApiResult>;
  if (!isUnanswered(reason) && (status < 500 || errorMessage(reason, ''))) return undefined;
  return { refusal: ownMessage(reason, 'Something went wrong. Please try again later') };
}

/**
 * Validates a code with the backend. A refusal, or nothing, counts as an invalid code and keeps the dialog open. Resolve
 * with `refusal` to close the dialog and show that message instead.
 */
export type CouponCheck = (code: string) => Promise<OfferCheckResult | { refusal: string } | undefined>;

type Props = {
  visible: boolean;
  onClose: () => void;
  check: CouponCheck;
  onApply: (coupon: OfferCheckResult) => void;
  /** "APPLY" does nothing while the field is empty. By default it shows an error. */
  ignoresEmpty?: boolean;
};

export const INVALID_COUPON = 'Please enter a valid coupon code';

/** Checks one code at a time. Keeps the typed code while closed; change its `key` to clear it. */
export function CouponDialog({ visible, onClose, check, onApply, ignoresEmpty = false }: Props) {
  const [code, setCode] = useState('');
  // Errors are shown in the dialog, because it and the keyboard cover the snackbar.
  const [problem, setProblem] = useState<string>();
  const [isChecking, run] = useRequest(setProblem);

  function close() {
    setProblem(undefined);
    onClose();
  }

  function apply() {
    setProblem(undefined);
    if (!code.trim()) return ignoresEmpty ? undefined : setProblem(INVALID_COUPON);
    void run(
      () => check(code).catch(noVerdict),
      (result) => {
        if (!result) return setProblem(INVALID_COUPON);
        close();
        if ('refusal' in result) showSnackbar(result.refusal);
        else onApply(result);
      },
    );
  }

  return (
    <DialogFrame label="Coupon" visible={visible} onClose={close} dim={0.5} style={styles.dialog}>
      {isChecking ? (
        <Loader height={112} />
      ) : (
        <FieldScroll style={styles.scroll} contentStyle={styles.content}>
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
        </FieldScroll>
      )}
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  dialog: { borderRadius: 16, backgroundColor: palette.pureWhite },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 8, padding: 20, paddingBottom: 8 },
  problem: { fontSize: 14, lineHeight: 20, color: palette.danger },
  apply: { alignSelf: 'flex-end' },
});

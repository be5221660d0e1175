import { StyleSheet } from 'react-native';

import { Announced } from '@/components/text/Announced';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useSession } from '@/state/auth/session';

/** Tells members who didn't sign out why they have to sign in. `ink` is the text colour on a coloured background. */
export function EndedNotice({ ink = palette.textBlack }: { ink?: string }) {
  if (!useSession()?.hasEnded) return null;
  return (
    <Announced style={[textStyles.note, styles.notice, { color: ink, borderColor: ink }]}>
      {"Your session has ended. Please sign in again. What you've typed is kept."}
    </Announced>
  );
}

const styles = StyleSheet.create({
  notice: { padding: 12, borderWidth: 1, borderRadius: 8, textAlign: 'center' },
});

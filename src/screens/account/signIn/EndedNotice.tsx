import { StyleSheet } from 'react-native';

import { Announced } from '@/components/text/Announced';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useSession } from '@/state/auth/session';

/** Shown after the backend has ended the session. `ink` is the colour of text and border on a coloured background. */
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

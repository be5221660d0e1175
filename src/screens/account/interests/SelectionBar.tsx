import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';

import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

const GRAY = '#7A7A7A';

type Props = { count: number; max: number; busy: boolean; onNext: () => void };

export function SelectionBar({ count, max, busy, onNext }: Props) {
  const color = count ? palette.pureWhite : GRAY;
  return (
    <BelowSnackbar style={styles.bar}>
      <Text style={styles.count}>{`${count}/${max} selected`}</Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Next"
        aria-busy={busy}
        disabled={!count || busy}
        onPress={onNext}
        style={({ pressed }) => [styles.next, count > 0 && styles.ready, pressed && styles.pressed]}
      >
        {busy ? (
          <ActivityIndicator color={color} />
        ) : (
          <>
            <Text style={[styles.label, { color }]}>Next</Text>
            <Ionicons name="arrow-forward" size={20} color={color} />
          </>
        )}
      </Pressable>
    </BelowSnackbar>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: '#ccc',
    backgroundColor: palette.pureWhite,
  },
  count: { flexShrink: 1, fontSize: 16, lineHeight: 22, color: GRAY },
  next: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minWidth: 120,
    minHeight: 48,
    paddingHorizontal: 24,
    borderRadius: 8,
    backgroundColor: palette.grayBase1,
  },
  ready: { backgroundColor: palette.blackVar2 },
  pressed: { opacity: 0.7 },
  label: { ...fontStyles.CircularStdMedium, fontSize: 16 },
});

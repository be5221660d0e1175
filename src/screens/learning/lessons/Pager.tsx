import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import type { Quiz } from './useQuiz';

type Action = { label: string; disabled?: boolean; onPress: () => void };

function PagerButton({ action, isBack = false }: { action: Action | undefined; isBack?: boolean }) {
  if (!action) return <View />;
  const color = action.disabled ? '#CACACA' : themeColors.primary_color;
  return (
    <Touchable {...action} style={[styles.button, isBack && styles.reversed]}>
      <Text style={[textStyles.label, { color }]}>{action.label}</Text>
      <Ionicons name={isBack ? 'chevron-back' : 'chevron-forward'} size={20} color={color} />
    </Touchable>
  );
}

export const Pager = ({ left, right }: { left?: Action; right?: Action }) => (
  <BelowSnackbar style={styles.bar}>
    <PagerButton action={left} isBack />
    <PagerButton action={right} />
  </BelowSnackbar>
);

export function QuizPager({ quiz, onExit }: { quiz: Quiz; onExit: () => void }) {
  const { index, count, isSubmitted, isSending, selectedAnswer, show } = quiz;
  const last = isSubmitted ? { label: 'Exit', onPress: onExit } : { label: 'Submit', onPress: quiz.submit };
  return (
    <Pager
      left={index > 0 ? { label: 'Previous', disabled: isSending, onPress: () => show(index - 1) } : undefined}
      right={{
        ...(index < count - 1 ? { label: 'Next', onPress: () => show(index + 1) } : last),
        disabled: isSending || (!isSubmitted && !selectedAnswer),
      }}
    />
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderColor: palette.seperator,
    backgroundColor: palette.pureWhite,
  },
  // Disabled, it turns grey instead of fading.
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 16, opacity: 1 },
  reversed: { flexDirection: 'row-reverse' },
});

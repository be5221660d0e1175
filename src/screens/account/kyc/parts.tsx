import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { KycField } from '@/api/community/kyc';
import type { IconName } from '@/components/icons';
import { palette } from '@/config/palette';

import { isRequired, kindOf } from './questions';

export const INK = palette.blackVar2;
export const UNANSWERED = '#7A7A7A';

const ICONS = new Map<string, IconName>([
  ['name', 'people-outline'],
  ['income', 'cash-outline'],
  ['working_industry', 'business-outline'],
  ['company', 'business-outline'],
  ['location', 'location-outline'],
  ['state', 'location-outline'],
  ['exp', 'briefcase-outline'],
  ['linkedIn', 'logo-linkedin'],
  ['date_picker', 'calendar-outline'],
  ['date', 'calendar-outline'],
  ['email', 'mail-outline'],
  ['panNumber', 'id-card-outline'],
]);

export const QuestionIcon = ({ question, color }: { question: KycField; color: string }) => (
  <Ionicons
    aria-hidden
    name={ICONS.get(kindOf(question) === 'date' ? question.type : question.key) ?? 'help-circle-outline'}
    size={22}
    color={color}
  />
);

export const RequiredMark = ({ question }: { question: KycField }) =>
  isRequired(question) && (
    <Text aria-hidden style={styles.required}>
      *
    </Text>
  );

type LineProps = { question: KycField; hasAnswer: boolean; children: ReactNode };

/** The underlined row of a text, dropdown or date question. */
export const Line = ({ question, hasAnswer, children }: LineProps) => (
  <View style={[styles.line, hasAnswer && styles.answered]}>
    <QuestionIcon question={question} color={hasAnswer ? INK : UNANSWERED} />
    {children}
    <RequiredMark question={question} />
  </View>
);

export const CheckBox = ({ isChecked }: { isChecked: boolean }) => (
  <Ionicons name={isChecked ? 'checkbox' : 'square-outline'} size={24} color={isChecked ? INK : UNANSWERED} />
);

const styles = StyleSheet.create({
  line: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderColor: palette.inputBorder,
  },
  answered: { borderColor: INK },
  required: { fontSize: 18, color: palette.cancel },
});

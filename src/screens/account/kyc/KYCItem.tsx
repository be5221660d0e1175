import Ionicons from '@expo/vector-icons/Ionicons';
import type { Ref } from 'react';
import { StyleSheet, Text, type TextInputInstance, type TextInputProps, View, type ViewInstance } from 'react-native';

import type { KycField } from '@/api/community/kyc';
import { Touchable } from '@/components/buttons/Touchable';
import { DatePicker } from '@/components/forms/DatePicker';
import { PlainField } from '@/components/forms/PlainField';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { useSheet } from '@/components/overlays/useSheet';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { formatTime, toDayText } from '@/lib/format/time';
import { toggled } from '@/lib/lists';

import { ChoiceSheet } from './ChoiceSheet';
import { CheckBox, INK, Line, RequiredMark, UNANSWERED } from './parts';
import { asksForOther, choicesOf, type Entry, isRequired, kindOf, yearsAgo } from './questions';

type Props = {
  question: KycField;
  entry: Entry | undefined;
  onChange: (change: Entry) => void;
  /** For a text field. */
  innerRef: Ref<TextInputInstance>;
};

const textOf = (entry: Entry | undefined) => (typeof entry?.value === 'string' ? entry.value : undefined);

const hintOf = (question: KycField) => (isRequired(question) ? 'Required' : undefined);

const Input = (props: TextInputProps & { ref?: Ref<TextInputInstance> }) => (
  <PlainField
    aria-label={props.placeholder}
    placeholderTextColor={UNANSWERED}
    cursorColor={INK}
    style={styles.input}
    {...props}
  />
);

/** A placeholder can't wrap, and on a small phone a longer one would be cut off. */
const LONGEST_PLACEHOLDER = 28;

function TextQuestion({ question, entry, onChange, innerRef }: Props) {
  const text = textOf(entry) ?? '';
  const isLong = (question.label ?? '').length > LONGEST_PLACEHOLDER;
  const isProse = !question.regex && question.key !== 'email' && question.key !== 'linkedIn';
  return (
    <Line question={question} hasAnswer={!!text}>
      <View style={styles.fill}>
        {isLong && <Text style={styles.longLabel}>{question.label}</Text>}
        <Input
          ref={innerRef}
          aria-label={question.label}
          placeholder={isLong ? undefined : question.label}
          accessibilityHint={hintOf(question)}
          keyboardType={question.keyboard_type === 'number' ? 'numeric' : 'default'}
          autoCapitalize={isProse ? 'sentences' : 'none'}
          autoCorrect={false}
          value={text}
          onChangeText={(value) => onChange({ value })}
        />
      </View>
    </Line>
  );
}

const PickerLine = ({ question, text, onPress }: { question: KycField; text?: string; onPress: () => void }) => (
  <Touchable
    label={text ? `${question.label}: ${text}` : question.label}
    accessibilityHint={hintOf(question)}
    onPress={onPress}
  >
    <Line question={question} hasAnswer={!!text}>
      <Text style={[styles.text, !text && styles.unanswered]}>{text || question.label}</Text>
      {kindOf(question) === 'choice' && <Ionicons name="chevron-down" size={20} color={text ? INK : UNANSWERED} />}
    </Line>
  </Touchable>
);

function ChoiceQuestion({ question, entry, onChange }: Props) {
  const { visible, open, close } = useSheet();
  return (
    <View>
      <PickerLine question={question} text={textOf(entry)} onPress={open} />
      {asksForOther(question, entry) && (
        <View style={styles.other}>
          <Input
            placeholder="Please specify"
            value={entry?.otherValue ?? ''}
            onChangeText={(otherValue) => onChange({ otherValue })}
          />
        </View>
      )}
      <ChoiceSheet
        question={question}
        chosen={textOf(entry)}
        visible={visible}
        onPick={(value) => onChange({ value })}
        onClose={close}
      />
    </View>
  );
}

function DateQuestion({ question, entry, onChange }: Props) {
  const { visible, open, close } = useSheet();
  const day = textOf(entry);
  return (
    <>
      <PickerLine question={question} text={formatTime(day, 'DD-MM-YYYY')} onPress={open} />
      <DatePicker
        visible={visible}
        mode="single"
        initial={{ from: day ?? toDayText(yearsAgo(18)) }}
        earliest={yearsAgo(100)}
        latest={yearsAgo(12)}
        pickedColor={palette.leave}
        onCancel={close}
        onConfirm={({ from }) => {
          onChange({ value: from });
          close();
        }}
      />
    </>
  );
}

function BoxesQuestion({ question, entry, onChange }: Props) {
  const ticked = Array.isArray(entry?.value) ? entry.value : [];
  return (
    <View role="group" aria-label={question.label}>
      <View style={styles.row}>
        <Text style={[styles.text, fontStyles.CircularStdBold]}>{question.label}</Text>
        <RequiredMark question={question} />
      </View>
      {choicesOf(question).map((option, index) => (
        <Touchable
          key={index}
          role="checkbox"
          label={option}
          aria-checked={ticked.includes(option)}
          onPress={() => onChange({ value: toggled(ticked, option) })}
          style={styles.row}
        >
          <CheckBox isChecked={ticked.includes(option)} />
          <Text style={styles.text}>{option}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const ROWS = { text: TextQuestion, choice: ChoiceQuestion, date: DateQuestion, boxes: BoxesQuestion };

/** Renders nothing for a question of an unknown type. */
export function KYCItem({ ref, ...props }: Props & { ref: Ref<ViewInstance> }) {
  const kind = kindOf(props.question);
  if (!kind || kind === 'terms') return null;
  const Row = ROWS[kind];
  return (
    <View ref={ref}>
      <Row {...props} />
    </View>
  );
}

type TermsProps = { href: string | undefined; isAccepted: boolean; onToggle: () => void };

export const Terms = ({ href, isAccepted, onToggle }: TermsProps) => (
  <View style={styles.terms}>
    <Touchable
      role="checkbox"
      label="I accept the Terms & Conditions"
      aria-checked={isAccepted}
      onPress={onToggle}
      style={styles.termsBox}
    >
      <CheckBox isChecked={isAccepted} />
    </Touchable>
    <Text style={styles.termsText}>
      By clicking, I accept the{' '}
      <Text
        role={href ? 'link' : undefined}
        onPress={href ? () => void openLinkOrWarn(href) : undefined}
        style={styles.link}
      >
        Terms & Conditions
      </Text>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  longLabel: { ...textStyles.body, paddingTop: 8, color: UNANSWERED },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 50,
    padding: 0,
    fontSize: 16,
    color: INK,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  text: { ...textStyles.body, flex: 1, paddingVertical: 8, color: INK },
  unanswered: { color: UNANSWERED },
  other: { flexDirection: 'row', marginLeft: 34, borderBottomWidth: 1, borderColor: palette.inputBorder },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  terms: { flexDirection: 'row', alignItems: 'center', marginLeft: -10 },
  termsBox: { alignItems: 'center', justifyContent: 'center' },
  termsText: { ...textStyles.note, flex: 1, marginLeft: 2, color: INK },
  link: { ...fontStyles.CircularStdBold, textDecorationLine: 'underline' },
});

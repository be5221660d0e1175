import { useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';

import { AddButton } from '@/components/buttons/AddButton';
import { Dropdown } from '@/components/forms/Dropdown';
import { FormField } from '@/components/forms/FormField';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';

import { Reset, Section } from '../formParts';
import { filledOptions, hasTwoOptions, QUESTION_LENGTH, type VoteForm, votes, withOption } from './voteForm';

type Props = {
  form: VoteForm;
  onChange: (change: (form: VoteForm) => VoteForm) => void;
  onReset: () => void;
  isBusy: boolean;
  /** Makes the options read-only, because members may have voted. */
  isPosted?: boolean;
};

function Options({ form, onChange, isBusy, isPosted }: Props) {
  const second = useRef<TextInput>(null);
  const { mostOptions } = votes[form.type];
  const leadsOn = {
    returnKeyType: 'next',
    submitBehavior: 'submit',
    onSubmitEditing: () => second.current?.focus(),
  } as const;

  return (
    <Section title="Options">
      {form.options.map((text, index) => {
        if (isPosted && index > 1 && !text) return null;
        return (
          <FormField
            key={index}
            innerRef={index === 1 ? second : undefined}
            label={`Option ${index + 1}`}
            placeholder="Add"
            value={text}
            onChangeText={(typed) => onChange((now) => withOption(now, index + 1, typed))}
            readOnly={isBusy || isPosted}
            autoFocus={index > 1 && !isPosted}
            multiline
            style={[styles.option, isPosted && styles.fixed]}
            {...(index === 0 && leadsOn)}
          />
        );
      })}
      {isPosted ? null : form.options.length < mostOptions ? (
        <AddButton
          label="Add more"
          disabled={!hasTwoOptions(form)}
          onPress={() => onChange((now) => ({ ...now, options: [...now.options, ''].slice(0, mostOptions) }))}
        />
      ) : (
        <Text style={styles.note}>{`Maximum input of ${mostOptions} `}</Text>
      )}
    </Section>
  );
}

/** Fields for the question, the options and a quiz's correct answer. */
export function VoteFields(props: Props) {
  const { form, onChange, onReset, isBusy, isPosted } = props;
  return (
    <>
      <Section title="Question" action={<Reset disabled={!form.question.trim()} onReset={onReset} />}>
        <FormField
          label="Question"
          placeholder="Ask question"
          value={form.question}
          onChangeText={(question) => onChange((now) => ({ ...now, question }))}
          maxLength={isPosted ? undefined : QUESTION_LENGTH}
          readOnly={isBusy}
          multiline
        />
        <Text style={[styles.note, styles.counter]}>{`${form.question.length}/${QUESTION_LENGTH}`}</Text>
      </Section>
      <Options {...props} />
      {form.type === 'QNA' && (
        <Section title="Answer">
          <Dropdown
            label="Select the right answer"
            placeholder="Select the right answer"
            options={filledOptions(form).map(({ option_id, option }) => ({ value: option_id, label: option }))}
            value={form.answer}
            onChange={(answer) => onChange((now) => ({ ...now, answer }))}
            disabled={!hasTwoOptions(form)}
          />
        </Section>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  option: { minHeight: 48, lineHeight: 24 },
  fixed: { color: palette.grayLight, backgroundColor: palette.itemSep },
  note: { fontSize: 13, color: palette.grayLight },
  counter: { alignSelf: 'flex-end', marginBottom: -16, fontVariant: ['tabular-nums'] },
});

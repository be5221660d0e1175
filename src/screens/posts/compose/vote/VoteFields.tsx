import { StyleSheet } from 'react-native';

import { AddButton } from '@/components/buttons/AddButton';
import { Dropdown } from '@/components/forms/Dropdown';
import { FormField } from '@/components/forms/FormField';
import type { FormPart } from '@/components/forms/useForm';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';

import { Reset, Section } from '../formParts';
import { filledOptions, hasTwoOptions, QUESTION_LENGTH, type VoteForm, votes, withOption } from './voteForm';

type Props = {
  form: FormPart<VoteForm>;
  onReset: () => void;
  /** Makes the options read-only, because members may have voted. */
  isPosted?: boolean;
};

function Options({ form, isPosted }: Props) {
  const { values, change, isBusy } = form;
  const { mostOptions } = votes[values.type];
  const leadsOn = {
    returnKeyType: 'next',
    submitBehavior: 'submit',
    onSubmitEditing: () => form.focus('options.1'),
  } as const;

  return (
    <Section title="Options">
      {values.options.map((text, index) => {
        if (isPosted && index > 1 && !text) return null;
        return (
          <FormField
            key={index}
            innerRef={form.at(`options.${index}`)}
            label={`Option ${index + 1}`}
            placeholder="Add"
            value={text}
            onChangeText={(typed) => change((now) => withOption(now, index + 1, typed))}
            readOnly={isBusy || isPosted}
            autoFocus={index > 1 && !isPosted}
            multiline
            style={[styles.option, isPosted && styles.fixed]}
            {...(index === 0 && leadsOn)}
          />
        );
      })}
      {isPosted ? null : values.options.length < mostOptions ? (
        <AddButton
          label="Add more"
          disabled={!hasTwoOptions(values)}
          onPress={() => change(({ options }) => ({ options: [...options, ''].slice(0, mostOptions) }))}
        />
      ) : (
        <Text style={styles.note}>{`Maximum input of ${mostOptions} `}</Text>
      )}
    </Section>
  );
}

/** Fields for the question, the options and a quiz's correct answer. */
export function VoteFields(props: Props) {
  const { form, onReset, isPosted } = props;
  const { values } = form;
  return (
    <>
      <Section title="Question" action={<Reset disabled={!values.question.trim()} onReset={onReset} />}>
        <FormField
          label="Question"
          placeholder="Ask question"
          {...form.bind('question')}
          maxLength={isPosted ? undefined : QUESTION_LENGTH}
          readOnly={form.isBusy}
          multiline
        />
        <Text style={[styles.note, styles.counter]}>{`${values.question.length}/${QUESTION_LENGTH}`}</Text>
      </Section>
      <Options {...props} />
      {values.type === 'QNA' && (
        <Section title="Answer">
          <Dropdown
            label="Select the right answer"
            placeholder="Select the right answer"
            options={filledOptions(values).map(({ option_id, option }) => ({ value: option_id, label: option }))}
            {...form.pick('answer')}
            disabled={!hasTwoOptions(values)}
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
  counter: { alignSelf: 'flex-end', fontVariant: ['tabular-nums'] },
});

import type { Faq } from '@/api/records';
import { EntryList } from '@/components/forms/EntryList';
import { FormField } from '@/components/forms/FormField';
import type { Revealed } from '@/components/forms/guard';

import { blankFaq } from './faqInput';

type Part = `faqs.${number}.${'que' | 'ans'}`;

type Props = {
  title?: string;
  faqs: Faq[];
  onChange: (update: (faqs: Faq[]) => Faq[]) => void;
  /** The form's `at`, if its checks name a single field. */
  at?: (name: Part) => (field: Revealed | null) => void;
};

export const FaqFields = ({ title = 'Frequently asked questions', faqs, onChange, at }: Props) => (
  <EntryList
    title={title}
    icon="help-circle-outline"
    noun="Question"
    addLabel="Add more FAQ"
    blank={blankFaq}
    entries={faqs}
    onChange={onChange}
  >
    {(faq, replace, name, index) => (
      <>
        <FormField
          label={name}
          placeholder="Add question"
          multiline
          startsShort
          innerRef={at?.(`faqs.${index}.que`)}
          value={faq.que ?? ''}
          onChangeText={(que) => replace({ ...faq, que })}
        />
        <FormField
          label={`Answer to ${name}`}
          placeholder="Add answer"
          multiline
          innerRef={at?.(`faqs.${index}.ans`)}
          value={faq.ans ?? ''}
          onChangeText={(ans) => replace({ ...faq, ans })}
        />
      </>
    )}
  </EntryList>
);

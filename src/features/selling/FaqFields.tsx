import type { Faq } from '@/api/records';
import { EntryList } from '@/components/forms/EntryList';
import { FormField } from '@/components/forms/FormField';

import { blankFaq } from './faqInput';

type Props = {
  title?: string;
  faqs: Faq[];
  onChange: (update: (faqs: Faq[]) => Faq[]) => void;
  onBlur?: () => void;
};

export const FaqFields = ({ title = 'Frequently asked questions', faqs, onChange, onBlur }: Props) => (
  <EntryList
    title={title}
    icon="help-circle-outline"
    noun="Question"
    addLabel="Add more FAQ"
    blank={blankFaq}
    entries={faqs}
    onChange={onChange}
  >
    {(faq, replace, name) => (
      <>
        <FormField
          label={name}
          placeholder="Add question"
          multiline
          startsShort
          value={faq.que ?? ''}
          onChangeText={(que) => replace({ ...faq, que })}
          onBlur={onBlur}
        />
        <FormField
          label={`Answer to ${name}`}
          placeholder="Add answer"
          multiline
          value={faq.ans ?? ''}
          onChangeText={(ans) => replace({ ...faq, ans })}
          onBlur={onBlur}
        />
      </>
    )}
  </EntryList>
);

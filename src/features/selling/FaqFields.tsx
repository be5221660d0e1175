import type { Faq } from '@/api/records';
import { EntryList } from '@/components/forms/EntryList';
import { FormField } from '@/components/forms/FormField';

import { blankFaq } from './faqInput';

export const FaqFields = ({ faqs, onChange }: { faqs: Faq[]; onChange: (faqs: Faq[]) => void }) => (
  <EntryList
    title="Frequently asked questions"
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
        />
        <FormField
          label={`Answer to ${name}`}
          placeholder="Add answer"
          multiline
          value={faq.ans ?? ''}
          onChangeText={(ans) => replace({ ...faq, ans })}
        />
      </>
    )}
  </EntryList>
);

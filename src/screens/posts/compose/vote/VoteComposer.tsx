import { Dropdown } from '@/components/forms/Dropdown';
import { useFormState } from '@/components/forms/edits';
import { ProfileView } from '@/features/publishing/ProfileView';
import { isIoS } from '@/platform/os';

import { Section } from '../formParts';
import { TagButton } from '../TagButton';
import { useComposer } from '../useComposer';
import { EXPIRY_LABELS, expiryOf } from './expiry';
import { VoteFields } from './VoteFields';
import { contentOf, emptyForm, isAsked, isComplete, votes, type VoteType } from './voteForm';
import { VotePage } from './VotePage';

const USUAL_EXPIRY = '1 day';

export function VoteComposer({ type }: { type: VoteType }) {
  const { word, create } = votes[type];
  const composer = useComposer();
  const { isBusy } = composer;
  const [form, setForm] = useFormState(() => emptyForm(type));
  const [expiry, setExpiry] = useFormState(USUAL_EXPIRY);

  function reset() {
    setForm(emptyForm(type));
    setExpiry(USUAL_EXPIRY);
  }

  const publish = () =>
    composer.publish(word, (target) => {
      const body = { ...target, community_type: composer.community.communityType, expiry: expiryOf(expiry) };
      const content = { ...contentOf(form), tags: composer.tags };
      return type === 'POLL'
        ? composer.call('createPoll')({ ...body, activity: { activity_type: type, attachment_type: type, ...content } })
        : composer.call('createQnA')({ ...body, activity: { activity_type: type, attachment_type: type, ...content } });
    });

  return (
    <VotePage
      texts={create}
      inHeader={<TagButton composer={composer} inHeader />}
      canSend={isComplete(form)}
      isBusy={isBusy}
      onSend={publish}
    >
      <ProfileView feeds={composer.feeds} />
      <VoteFields form={form} onChange={setForm} onReset={reset} isBusy={isBusy} />
      {isAsked(form) && (
        <Section title="Expires In">
          <Dropdown
            label="Select Expiry"
            placeholder="Select Expiry"
            options={EXPIRY_LABELS.map((label) => ({ value: label, label }))}
            value={expiry}
            onChange={setExpiry}
            sheetHeight={isIoS ? 68 : 80}
          />
        </Section>
      )}
    </VotePage>
  );
}

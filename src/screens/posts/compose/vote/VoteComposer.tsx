import { View } from 'react-native';

import { Dropdown } from '@/components/forms/Dropdown';
import { useForm } from '@/components/forms/useForm';
import { ProfileView } from '@/features/publishing/ProfileView';
import { useFeedChoice } from '@/features/publishing/useFeedChoice';
import { isIoS } from '@/platform/os';
import { postOf } from '@/state/community/localChanges';
import { WENT_WRONG } from '@/state/community/requests';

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
  const { community, call } = composer;
  const blank = () => ({ ...emptyForm(type), expiry: USUAL_EXPIRY });
  const form = useForm({
    subject: word,
    id: undefined,
    load: () => ({ ...composer.load(), ...blank() }),
    check: composer.check,
    send(values) {
      const target = composer.targetOf(values);
      const body = { ...target, community_type: community.communityType, expiry: expiryOf(values.expiry) };
      const content = { ...contentOf(values), tags: values.tags };
      return postOf(
        type === 'POLL'
          ? call('createPoll')({ ...body, activity: { activity_type: type, attachment_type: type, ...content } })
          : call('createQnA')({ ...body, activity: { activity_type: type, attachment_type: type, ...content } }),
      );
    },
    done: (post, values) => composer.published(word, post, values),
    otherwise: WENT_WRONG,
  });
  const { values, pick } = form;
  const feeds = useFeedChoice(pick('spaces'));

  return (
    <VotePage
      texts={create}
      inHeader={<TagButton {...pick('tags')} disabled={form.isBusy} inHeader />}
      canSend={isComplete(values)}
      form={form}
    >
      <View ref={form.at('spaces')}>
        <ProfileView feeds={feeds} />
      </View>
      <VoteFields form={form} onReset={() => form.restart({ ...values, ...blank(), answer: undefined })} />
      {isAsked(values) && (
        <Section title="Expires In">
          <Dropdown
            label="Select Expiry"
            placeholder="Select Expiry"
            options={EXPIRY_LABELS.map((label) => ({ value: label, label }))}
            {...pick('expiry')}
            sheetHeight={isIoS ? 68 : 80}
          />
        </Section>
      )}
    </VotePage>
  );
}

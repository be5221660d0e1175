import { StyleSheet, View } from 'react-native';

import type { Activity } from '@/api/records';
import { GradientButton } from '@/components/buttons/GradientButton';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { FormField } from '@/components/forms/FormField';
import { FormScroll } from '@/components/forms/FormScroll';
import { useForm } from '@/components/forms/useForm';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { palette } from '@/config/palette';
import { ProfileView } from '@/features/publishing/ProfileView';
import { useFeedChoice } from '@/features/publishing/useFeedChoice';
import type { PostsRoutes } from '@/navigation/params/posts';
import { postOf } from '@/state/community/localChanges';
import { refOf, WENT_WRONG } from '@/state/community/requests';

import { questionDraft } from './drafts';
import { EditedPost } from './EditedPost';
import { Reset, Section } from './formParts';
import { TagButton } from './TagButton';
import { showUpdate, useComposer } from './useComposer';

const ASKING = { title: 'Share a Question', noTag: 'Add Tag', button: 'Post Question' };
const EDITING = { title: 'Edit Question', noTag: 'Edit Tag', button: 'Update Question' };

function QuestionComposer({ edited }: { edited?: Activity }) {
  const { title, noTag, button } = edited ? EDITING : ASKING;
  const composer = useComposer(edited);
  const { community, call } = composer;
  const form = useForm({
    subject: 'Question',
    id: edited?.activity_id,
    load: () => ({ ...composer.load(), text: edited?.caption ?? '' }),
    check: composer.check,
    send(values) {
      const { spaces, ...place } = composer.targetOf(values);
      const activity = questionDraft(values.text, values.tags);
      if (!edited) {
        return postOf(call('createQuestion')({ ...place, spaces, community_type: community.communityType, activity }));
      }
      const update = { community_type: community.community_type, activity: { ...refOf(edited), ...activity } };
      return postOf(
        call('updatePost')({ ...place, ...update, spaces: composer.stays(values) ? edited.spaces : spaces }),
      );
    },
    done(post, values) {
      if (!edited) return composer.published('Question', post, values);
      if (composer.isOnShow(values)) showUpdate(post);
      return 'Question updated successfully';
    },
    otherwise: WENT_WRONG,
  });
  const { values, isBusy } = form;
  const feeds = useFeedChoice(form.pick('spaces'));

  function reset() {
    if (edited) form.change({ text: '' });
    else form.restart({ ...values, text: '' });
  }

  return (
    <View style={styles.fill}>
      <CommunityScreenHeader title={title} titleLeft>
        <TagButton {...form.pick('tags')} disabled={isBusy} empty={noTag} inHeader />
      </CommunityScreenHeader>
      <FormScroll color={palette.white}>
        <DisabledWhile when={isBusy} style={styles.fields}>
          <View ref={form.at('spaces')}>
            <ProfileView feeds={feeds} />
          </View>
          <Section
            title="Question"
            action={<Reset disabled={!values.text} onReset={reset} onClosed={() => form.focus('text')} />}
          >
            <FormField
              label="Question"
              placeholder="Ask question"
              {...form.bind('text')}
              readOnly={isBusy}
              multiline
              autoFocus
              style={styles.tall}
            />
          </Section>
        </DisabledWhile>
        <GradientButton
          label={button}
          disabled={!values.text}
          busy={isBusy}
          onPress={() => values.text.trim() && form.save()}
        />
      </FormScroll>
    </View>
  );
}

/** Screen for creating or editing an open question. */
export default function CommunityInteraction({ route }: { route: { params: PostsRoutes['CommunityInteraction'] } }) {
  if (!route.params?.isEdit) return <QuestionComposer />;
  return (
    <EditedPost types={['QUESTION']} title={EDITING.title}>
      {(question) => <QuestionComposer edited={question} />}
    </EditedPost>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, fields: { gap: 16 }, tall: { minHeight: 180 } });

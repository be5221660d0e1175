import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import type { Activity } from '@/api/records';
import { GradientButton } from '@/components/buttons/GradientButton';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { FormField } from '@/components/forms/FormField';
import { FormScroll } from '@/components/forms/FormScroll';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { palette } from '@/config/palette';
import { ProfileView } from '@/features/publishing/ProfileView';
import type { PostsRoutes } from '@/navigation/params/posts';
import { refOf } from '@/state/community/requests';

import { questionDraft } from './drafts';
import { NothingToEdit, Reset, Section } from './formParts';
import { TagButton } from './TagButton';
import { useComposer, useEditedPost } from './useComposer';

const ASKING = { title: 'Share a Question', noTag: 'Add Tag', button: 'Post Question' };
const EDITING = { title: 'Edit Question', noTag: 'Edit Tag', button: 'Update Question' };

function QuestionComposer({ edited }: { edited?: Activity }) {
  const { title, noTag, button } = edited ? EDITING : ASKING;
  const caption = edited?.caption ?? '';
  const composer = useComposer(edited);
  const { community, isBusy } = composer;
  const [text, setText] = useState(caption);
  const field = useRef<TextInput>(null);

  function submit() {
    if (!text.trim()) return;
    const activity = questionDraft(text, composer.tags);
    if (edited) {
      const update = { community_type: community.community_type, activity: { ...refOf(edited), ...activity } };
      composer.updateQuestion((target) => composer.call('updatePost')({ ...target, ...update }));
    } else {
      const create = { community_type: community.communityType, activity };
      composer.publish('Question', (target) => composer.call('createQuestion')({ ...target, ...create }));
    }
  }

  return (
    <View style={styles.fill}>
      <CommunityScreenHeader title={title} titleLeft>
        <TagButton composer={composer} empty={noTag} inHeader />
      </CommunityScreenHeader>
      <FormScroll color={palette.white}>
        <DisabledWhile when={isBusy} style={styles.fields}>
          <ProfileView feeds={composer.feeds} />
          <Section
            title="Question"
            action={<Reset disabled={!text} onReset={() => setText('')} onClosed={() => field.current?.focus()} />}
          >
            <FormField
              innerRef={field}
              label="Question"
              placeholder="Ask question"
              value={text}
              onChangeText={setText}
              readOnly={isBusy}
              multiline
              autoFocus
              style={styles.tall}
            />
          </Section>
        </DisabledWhile>
        <GradientButton label={button} disabled={!text} busy={isBusy} onPress={submit} />
      </FormScroll>
    </View>
  );
}

/** Screen for creating or editing an open question. */
export default function CommunityInteraction({ route }: { route: { params: PostsRoutes['CommunityInteraction'] } }) {
  const question = useEditedPost('QUESTION');
  if (!route.params?.isEdit) return <QuestionComposer />;
  return question ? <QuestionComposer edited={question} /> : <NothingToEdit title={EDITING.title} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 }, fields: { gap: 16 }, tall: { minHeight: 180 } });

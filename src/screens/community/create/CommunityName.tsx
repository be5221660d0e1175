import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';

import { communityApi, requireRecord } from '@/api';
import { GradientButton } from '@/components/buttons/GradientButton';
import { FormField } from '@/components/forms/FormField';
import { useForm } from '@/components/forms/useForm';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { COMMUNITY_TYPE } from '@/config/community';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { linkPrefix, openCategories, useDraft, writeDraft } from './draft';
import { cleanIdentifier, hasForbiddenCharacter } from './identifier';
import { Step } from './Step';

export default function CommunityName() {
  const { name = '', community_pic, community_url_identifier } = useDraft();
  const linkField = useRef<TextInputInstance>(null);
  const isForbidden = hasForbiddenCharacter(community_url_identifier ?? '');

  // The draft has the entries, because they outlive this step.
  const form = useForm({
    subject: 'Community',
    id: undefined,
    staysInMemory: true,
    load: () => ({}),
    send: () =>
      communityApi.createCommunity({
        name,
        community_pic,
        community_url_identifier,
        community_type: COMMUNITY_TYPE.FREE,
      }),
    done({ data }) {
      const created = requireRecord(data?.community_data, '_id');
      writeDraft({
        community_id: created._id,
        created_by: data.creator_data?._id,
        community_url_identifier: created.community_url_identifier,
      });
      return { ifLeft: 'Your community was created', next: openCategories };
    },
  });

  return (
    <Step
      title="What would you like to call your community?"
      isBusy={form.isBusy}
      footer={
        <GradientButton
          label="Create Community"
          disabled={!name || isForbidden}
          busy={form.isBusy}
          onPress={form.save}
        />
      }
    >
      <FormField
        autoFocus
        label="Community name"
        placeholder="Enter community name"
        value={name}
        onChangeText={(text) => writeDraft({ name: text })}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => linkField.current?.focus()}
      />
      <View style={styles.link}>
        <Text style={textStyles.label}>{linkPrefix}</Text>
        <FormField
          innerRef={linkField}
          label="Community link"
          placeholder="Url will be generated here"
          autoCapitalize="none"
          autoCorrect={false}
          error={isForbidden}
          value={community_url_identifier ?? ''}
          onChangeText={(text) => writeDraft({ community_url_identifier: cleanIdentifier(text) })}
        />
        {isForbidden && <Announced style={styles.error}>Only ( . ) and ( _ ) special characters are allowed</Announced>}
        <Text style={textStyles.note}>{"Letters, number's, period ( . ) and underscore ( _ ) are allowed"}</Text>
      </View>
    </Step>
  );
}

const styles = StyleSheet.create({
  link: { gap: 8, marginTop: 8 },
  error: { ...textStyles.note, color: palette.danger },
});

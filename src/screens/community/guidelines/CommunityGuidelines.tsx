import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import { communityApi } from '@/api';
import { FormField } from '@/components/forms/FormField';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import { NoContent } from '@/components/query/NoContent';
import { ActivityText } from '@/components/text/ActivityText';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import type { CommunityRoutes } from '@/navigation/params/community';
import { returnTo } from '@/navigation/rootNavigation';
import { loadCommunityRecord } from '@/state/community/communityRecord';
import { setGuidelines } from '@/state/slices/community';
import { store, useAppSelector } from '@/state/store';

const TITLE = 'Guidelines';

function Editor({ stored, savesItself }: { stored: string; savesItself: boolean }) {
  const form = useForm({
    subject: 'Guidelines',
    id: savesItself ? 'only' : 'profile',
    load: () => ({ guidelines: stored }),
    send: async (values) => savesItself && communityApi.editCommunityGuidelines(values),
    done(_reply, values) {
      if (!savesItself) return { ifLeft: 'Guidelines changed', next: () => returnTo('CommunityProfile', values) };
      store.dispatch(setGuidelines(values));
      return { ifLeft: 'Guidelines saved' };
    },
    otherwise: 'Something went wrong, please try again',
  });
  // The cached community record may still be refreshing.
  const follow = useEffectEvent(() => {
    if (!form.isEdited && stored !== form.loaded.guidelines) form.restart({ guidelines: stored });
  });
  useEffect(() => follow(), [stored]);

  return (
    <FormScreen title={TITLE} saveLabel="Done" form={form}>
      <Text style={textStyles.label}>Add Guidelines</Text>
      <FormField
        multiline
        label="Community guidelines"
        placeholder="Enter Community guidelines"
        {...form.bind('guidelines')}
        contentStyle={styles.field}
      />
    </FormScreen>
  );
}

function Guidelines({ unsaved }: { unsaved?: string }) {
  const guidelines = useAppSelector(({ community }) => unsaved ?? community.meta_data?.guidelines ?? '');
  const mayEdit = useAppSelector(
    ({ community, communityMetadata }) =>
      communityMetadata.isOwner || community.follower_roles?.can_moderate_guidelines,
  );
  if (mayEdit) return <Editor stored={guidelines} savesItself={unsaved === undefined} />;
  return (
    <FormScreen title={TITLE} form={undefined}>
      {guidelines.trim() ? (
        <ActivityText
          caption={guidelines}
          fromComment
          textStyle={styles.text}
          linkStyle={styles.link}
          bodyStyle={styles.body}
        />
      ) : (
        <NoContent subText="No Guidelines added yet" />
      )}
    </FormScreen>
  );
}

export default function CommunityGuidelines({ route }: { route: { params: CommunityRoutes['CommunityGuidelines'] } }) {
  const unsaved = route.params?.unsaved;
  const hasText = useAppSelector(({ community }) => unsaved !== undefined || !!community.follower_roles);
  // If the community record failed to load at start-up, a save would overwrite guidelines that were never shown.
  const record = useQuery({
    queryKey: ['communityGuidelines'],
    queryFn: () => loadCommunityRecord().then(() => true),
    enabled: !hasText,
    ...oncePerVisit,
  });
  return (
    <FormLoader title={TITLE} query={{ ...record, data: hasText || record.data }}>
      {() => <Guidelines unsaved={unsaved} />}
    </FormLoader>
  );
}

const styles = StyleSheet.create({
  field: { minHeight: 320, maxHeight: 320 },
  text: { fontSize: 16 },
  link: { textDecorationLine: 'underline' },
  body: { marginVertical: 0 },
});

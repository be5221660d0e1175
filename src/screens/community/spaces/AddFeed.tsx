import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import { requireRecord } from '@/api/replies';
import { SavedDialog } from '@/components/dialogs/SavedDialog';
import { useFormState } from '@/components/forms/edits';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { Labelled } from '@/components/forms/Labelled';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { CoverField } from '@/components/pictures/CoverField';
import { useCommunityPicture } from '@/components/pictures/useCommunityPicture';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { offeringTypes } from '@/config/app';
import { textStyles } from '@/config/textStyles';
import { packageStep, useNextStep } from '@/features/selling/nextStep';
import type { CommunityRoutes } from '@/navigation/params/community';
import type { Target } from '@/navigation/rootNavigation';
import { addSpace, editSpace } from '@/state/slices/spaces';
import { showSnackbar } from '@/state/snackbar';
import { store } from '@/state/store';

import { contentOf, type LoadedSpace, problemOf, readSpace, RIGHTS, type SpaceForm } from './spaceForm';

type Props = { title: string; id?: string; shipIds?: string[]; loaded: LoadedSpace };

function SpaceEditor({ title, id, shipIds, loaded }: Props) {
  const navigation = useNavigation();
  const [form, setForm] = useFormState(loaded.form);
  const cover = useCommunityPicture({ initial: loaded.banner });
  const [saved, setSaved] = useState<{ next?: Target }>();
  const { isDone, moveOn } = useNextStep();
  const [isSaving, run] = useRequest(() =>
    showSnackbar(`Feed Space ${id ? 'update' : 'creation'} failed, please try again.`),
  );
  const change = (fields: Partial<SpaceForm>) => setForm((current) => ({ ...current, ...fields }));

  function save() {
    const problem = problemOf(form, cover);
    if (problem) return showSnackbar(problem);
    const content = contentOf(form, cover.url ?? '');
    const offeringType = offeringTypes.FEED;
    if (id) {
      const body = { space_id: id, role_id: loaded.roleId, update_obj: content, updated_role_object: form.rights };
      void run(
        () => communityApi.updateFeedSpace(body),
        () => {
          store.dispatch(editSpace(body));
          setSaved({
            next: packageStep(loaded.needsPackages, { offeringId: id, offeringType, shipIds: shipIds ?? [] }),
          });
        },
      );
    } else {
      void run(
        () => communityApi.createFeedSpace({ ...content, permissions: form.rights }),
        ({ data }) => {
          const space = requireRecord(data, 'space_id');
          store.dispatch(addSpace(space));
          const needsPackages = space.is_redirection_needed_on_package_crud_page;
          setSaved({ next: packageStep(needsPackages, { offeringType, offeringId: space.space_id }) });
        },
      );
    }
  }

  return (
    <FormScreen title={title} onSave={saved ? undefined : save} isSaving={isSaving}>
      <Labelled required label="Feed Name">
        <FormField
          label="Feed Name"
          placeholder="Enter Name"
          value={form.name}
          onChangeText={(name) => change({ name })}
        />
      </Labelled>
      <Labelled required label="Feed Description">
        <FormField
          multiline
          label="Feed Description"
          placeholder="Enter Description"
          value={form.description}
          onChangeText={(description) => change({ description })}
        />
      </Labelled>
      <Labelled required label="Cover Image">
        <CoverField picture={cover} />
      </Labelled>
      <FormGroup title="Feed settings">
        <View style={styles.switches}>
          {RIGHTS.map(({ key, title: label }) => (
            <SwitchRow
              key={key}
              label={label}
              value={form.rights[key]}
              onChange={(isOn) => change({ rights: { ...form.rights, [key]: isOn } })}
            />
          ))}
        </View>
      </FormGroup>
      <FormGroup title="Plug-in settings">
        <View style={styles.switches}>
          {form.plugins.map(({ key, value, enabled }) => (
            <SwitchRow
              key={key}
              label={`Enable ${value} plug-in.`}
              value={!!enabled}
              onChange={(isOn) =>
                change({
                  plugins: form.plugins.map((plugin) => (plugin.key === key ? { ...plugin, enabled: isOn } : plugin)),
                })
              }
            />
          ))}
          {!form.plugins.length && <Text style={textStyles.note}>This feed has no plug-ins.</Text>}
        </View>
      </FormGroup>
      <SavedDialog
        visible={!!saved && !isDone}
        text={`Successfully ${id ? 'edited the' : 'created a'} Feed Space!!`}
        onDone={() => (saved?.next ? moveOn(saved.next) : navigation.goBack())}
      />
    </FormScreen>
  );
}

export default function AddFeed({ route }: { route: { params: CommunityRoutes['AddFeed'] } }) {
  const { id, ship_ids } = route.params?.item ?? {};
  const title = id ? 'Edit Feed' : 'Add New Feed';
  const query = useQuery({ queryKey: ['spaceForm', id], queryFn: () => readSpace(id), ...oncePerVisit });
  return (
    <FormLoader title={title} query={query}>
      {(loaded) => <SpaceEditor key={id} title={title} id={id} shipIds={ship_ids} loaded={loaded} />}
    </FormLoader>
  );
}

const styles = StyleSheet.create({
  switches: { gap: 8 },
});

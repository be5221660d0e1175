import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { communityApi, failWith, requireRecord } from '@/api';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { Labelled } from '@/components/forms/Labelled';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useForm } from '@/components/forms/useForm';
import { CoverField } from '@/components/pictures/CoverField';
import { usePicture } from '@/components/pictures/usePicture';
import { Text } from '@/components/text/Text';
import { offeringTypes } from '@/config/app';
import { textStyles } from '@/config/textStyles';
import { packageStep } from '@/features/selling/nextStep';
import type { CommunityRoutes } from '@/navigation/params/community';
import { addSpace, editSpace } from '@/state/slices/spaces';
import { store } from '@/state/store';

import { contentOf, type LoadedSpace, problemOf, readSpace, RIGHTS, type SpaceForm } from './spaceForm';

type Props = { title: string; id?: string; shipIds?: string[]; loaded: LoadedSpace };

async function send(values: SpaceForm, id: string | undefined, role_id: string) {
  const content = contentOf(values);
  if (!id) return { created: (await communityApi.createFeedSpace({ ...content, permissions: values.rights })).data };
  const edit = { space_id: id, role_id, update_obj: content, updated_role_object: values.rights };
  await communityApi.updateFeedSpace(edit);
  return { edit };
}

function SpaceEditor({ title, id, shipIds = [], loaded }: Props) {
  const offeringType = offeringTypes.FEED;
  const failure = `Feed Space ${id ? 'update' : 'creation'} failed, please try again.`;
  const form = useForm({
    subject: 'Feed Space',
    id,
    load: () => loaded.form,
    check: problemOf,
    send: (values) => send(values, id, loaded.roleId).catch((reason) => failWith(reason, failure)),
    done({ created, edit }) {
      if (edit) {
        store.dispatch(editSpace(edit));
        const next = packageStep(loaded.needsPackages, { offeringId: edit.space_id, offeringType, shipIds });
        return { dialog: 'Successfully edited the Feed Space!!', next };
      }
      const space = requireRecord(created, 'space_id');
      store.dispatch(addSpace(space));
      const needsPackages = space.is_redirection_needed_on_package_crud_page;
      const next = packageStep(needsPackages, { offeringType, offeringId: space.space_id });
      return { dialog: 'Successfully created a Feed Space!!', next };
    },
    otherwise: failure,
  });
  const { values, change, bind } = form;
  const cover = usePicture(form.pick('banner'));

  return (
    <FormScreen title={title} form={form}>
      <Labelled required label="Feed Name">
        <FormField label="Feed Name" placeholder="Enter Name" {...bind('name', 'description')} />
      </Labelled>
      <Labelled required label="Feed Description">
        <FormField multiline label="Feed Description" placeholder="Enter Description" {...bind('description')} />
      </Labelled>
      <Labelled ref={form.at('banner')} required label="Cover Image">
        <CoverField picture={cover} />
      </Labelled>
      <FormGroup title="Feed settings">
        <View style={styles.switches}>
          {RIGHTS.map(({ key, title: label }) => (
            <SwitchRow
              key={key}
              label={label}
              value={values.rights[key]}
              onChange={(isOn) => change({ rights: { ...values.rights, [key]: isOn } })}
            />
          ))}
        </View>
      </FormGroup>
      <FormGroup title="Plug-in settings">
        <View style={styles.switches}>
          {values.plugins.map(({ key, value, enabled }) => (
            <SwitchRow
              key={key}
              label={`Enable ${value} plug-in.`}
              value={!!enabled}
              onChange={(isOn) =>
                change({
                  plugins: values.plugins.map((plugin) => (plugin.key === key ? { ...plugin, enabled: isOn } : plugin)),
                })
              }
            />
          ))}
          {!values.plugins.length && <Text style={textStyles.note}>This feed has no plug-ins.</Text>}
        </View>
      </FormGroup>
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

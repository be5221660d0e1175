import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { communityApi } from '@/api';
import type { CommunityPermissions, SettingsEdit } from '@/api/community/roles';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useForm } from '@/components/forms/useForm';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { textStyles } from '@/config/textStyles';
import { tokenStorage } from '@/platform/tokenStorage';
import { loadCommunityDetails } from '@/state/community/communityRecord';
import { setCommWebinarConfig, setSendPn, setSettings } from '@/state/slices/activeComm';
import { setCommunityMetadata, setFeedTypes } from '@/state/slices/communityMetadata';
import { store, useAppSelector } from '@/state/store';

import { SAVE_FAILED, settingsBody, shownRows, storedValues, switched } from './switches';

const TITLE = 'Community Settings';

function storeSettings(values: CommunityPermissions, { community_permissions: saved }: SettingsEdit) {
  const { communityMetadata, activeComm } = store.getState();
  store.dispatch(setCommunityMetadata({ ...communityMetadata, permissions: values }));
  store.dispatch(setFeedTypes([...saved.available_feed_type].sort((a, b) => b.order - a.order)));
  if (saved.webinar_config) store.dispatch(setCommWebinarConfig(saved.webinar_config));
  store.dispatch(
    setSendPn({
      sendPnToCreatorOnPost: saved.send_pn_to_creator_on_post,
      sendPnToModeratorOnPost: saved.send_pn_to_moderator_on_post,
    }),
  );
  store.dispatch(setSettings({ ...activeComm.communitySettings, hide_feed: saved.hide_feed }));
}

function SettingsForm() {
  const wording = useWording();
  const community = useAppSelector((state) => state.communityMetadata);
  const spaceId = useAppSelector(({ spaces }) => spaces.activeSpace?.space_id);
  const [needsRestart, setNeedsRestart] = useState(false);
  const form = useForm({
    subject: 'Settings',
    id: spaceId ?? 'only',
    load: () => storedValues(store.getState()),
    async send(values) {
      if (values.available_feed_type) void tokenStorage.setToken('sortType', values.recent_first ? 'recent' : 'top');
      const body = settingsBody(values, store.getState());
      await communityApi.updateCommunityPermissions(body);
      return body;
    },
    done(body, values) {
      const hidFeed = store.getState().activeComm.communitySettings?.hide_feed;
      storeSettings(values, body);
      return {
        message: 'Settings updated successfully',
        next: values.hide_feed === hidFeed ? 'stay' : () => setNeedsRestart(true),
      };
    },
    otherwise: SAVE_FAILED,
  });

  return (
    <FormScreen title={TITLE} form={form}>
      <Text accessibilityRole="header" style={textStyles.heading}>
        {`${wording('User settings')} :`}
      </Text>
      {shownRows(form.values, community).map((row) => (
        <SwitchRow
          key={row.key}
          label={row.label}
          value={!!form.values[row.key]}
          onChange={(isOn) => form.change(switched(row, isOn))}
        />
      ))}
      <CustomPortal
        visible={needsRestart}
        title="Settings updated"
        mainText="Please restart the app to apply the latest changes."
        doneText="Okay"
        hideDialog={() => setNeedsRestart(false)}
      />
    </FormScreen>
  );
}

export default function CommunitySettings() {
  const hasDetails = useAppSelector(({ activeComm }) => !!activeComm.hasDetails);
  // If the details failed to load at start-up, a save would overwrite them with defaults.
  const details = useQuery({
    queryKey: ['communitySettings'],
    queryFn: () => loadCommunityDetails().then(() => true),
    enabled: !hasDetails,
    ...oncePerVisit,
  });
  return (
    <FormLoader title={TITLE} query={{ ...details, data: hasDetails || undefined }}>
      {() => <SettingsForm />}
    </FormLoader>
  );
}

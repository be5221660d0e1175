import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { shallowEqual } from 'react-redux';

import { communityApi } from '@/api';
import type { CommunityPermissions, SettingsEdit } from '@/api/community/roles';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { useFormState } from '@/components/forms/edits';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { textStyles } from '@/config/textStyles';
import { tokenStorage } from '@/platform/tokenStorage';
import { loadCommunityDetails } from '@/state/community/communityRecord';
import { setCommWebinarConfig, setSendPn, setSettings } from '@/state/slices/activeComm';
import { setCommunityMetadata, setFeedTypes } from '@/state/slices/communityMetadata';
import { showSnackbar } from '@/state/snackbar';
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
  const stored = useAppSelector(storedValues, shallowEqual);
  const [edits, setEdits] = useFormState<CommunityPermissions>({});
  const [needsRestart, setNeedsRestart] = useState(false);
  const [isSaving, run] = useRequest(showSnackbar);
  const values = { ...stored, ...edits };

  function save() {
    if (values.available_feed_type) void tokenStorage.setToken('sortType', values.recent_first ? 'recent' : 'top');
    const body = settingsBody(values, store.getState());
    void run(
      () => communityApi.updateCommunityPermissions(body),
      () => {
        setNeedsRestart(values.hide_feed !== stored.hide_feed);
        storeSettings(values, body);
        setEdits({});
        return 'Settings updated successfully';
      },
      SAVE_FAILED,
    );
  }

  return (
    <FormScreen title={TITLE} onSave={save} isSaving={isSaving}>
      <Text accessibilityRole="header" style={textStyles.heading}>
        {`${wording('User settings')} :`}
      </Text>
      {shownRows(values, community).map((row) => (
        <SwitchRow
          key={row.key}
          label={row.label}
          value={!!values[row.key]}
          onChange={(isOn) => setEdits({ ...edits, ...switched(row, isOn) })}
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

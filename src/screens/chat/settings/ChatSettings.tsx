import { ScrollView, StyleSheet, View } from 'react-native';

import { SwitchRow } from '@/components/forms/SwitchRow';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { QueryView } from '@/components/query/QueryView';
import { kinds, type OfferedKind } from '@/features/chats/kinds';
import { OwnerActionButton } from '@/features/selling/OwnerButtons';
import type { ChatSettingsParams } from '@/navigation/params/chat';
import type { ChatChannel } from '@/platform/chat/client';
import { showSnackbar } from '@/state/snackbar';

import { MUTE_FAILED, muteChannel, unmuteChannel, useMuted } from '../actions';
import { Band } from './Band';
import { EntryRow } from './EntryRow';
import { follow } from './follow';
import { editorOf, entriesOf, NOTIFICATIONS } from './settingsRules';
import { useSettings } from './useSettings';

function NotificationSwitch({ channel }: { channel: ChatChannel }) {
  const isMuted = useMuted(channel);
  async function toggle() {
    showSnackbar(
      (await (isMuted ? unmuteChannel : muteChannel)(channel)) ? 'Notification settings updated!' : MUTE_FAILED,
    );
  }
  return (
    <View style={styles.fill}>
      <SwitchRow label={NOTIFICATIONS.label} value={!isMuted} onChange={() => void toggle()} />
    </View>
  );
}

/** Settings of a channel or group, limited by the viewer's role. */
export function ChatSettings({ kind, params }: { kind: OfferedKind; params: ChatSettingsParams | undefined }) {
  const { query, facts, channel, administrators, isStopping, stopAction, perform } = useSettings(kind, params);
  const shown = isStopping ? undefined : facts;
  const editor = shown && editorOf(shown);
  const error = !facts && query.error && kinds.channel.loadFailed;

  return (
    <View style={styles.fill}>
      <ScreenHeader
        showCustomIcon={!!editor}
        customIconName="create-outline"
        customIconLabel={`Edit ${kind.name}`}
        onSubmit={() => editor && follow(editor)}
      />
      <QueryView query={{ data: shown, error, isFetching: query.isFetching, refetch: query.refetch }}>
        {(loaded) => (
          <ScrollView contentContainerStyle={styles.content}>
            <Band facts={loaded} />
            {entriesOf(loaded, administrators).map((entry) => (
              <EntryRow key={entry.label} entry={entry}>
                {entry === NOTIFICATIONS && channel ? <NotificationSwitch channel={channel} /> : undefined}
              </EntryRow>
            ))}
            {loaded.role.isCreator && loaded.record.affiliateData?.isActive && stopAction && (
              <View style={styles.stop}>
                <OwnerActionButton action={stopAction} perform={perform} />
              </View>
            )}
          </ScrollView>
        )}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingBottom: 24 },
  stop: { marginHorizontal: 16, marginTop: 24 },
});

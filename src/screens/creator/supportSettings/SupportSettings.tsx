import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import { QueryView } from '@/components/query/QueryView';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { showSnackbar } from '@/state/snackbar';

const queryKey = ['supportSettings'];

const readIsMuted = async () =>
  (await communityApi.getSupportSettings({})).data.supportSettings.muted_all_support_groups;

/** Toggles push notifications for members' support messages. */
export default function SupportSettings() {
  const client = useQueryClient();
  const query = useQuery({ queryKey, queryFn: readIsMuted });
  const { mutate, isPending, variables } = useMutation({
    mutationFn: (do_mute: boolean) => communityApi.toggleSupportNotification({ do_mute }),
    onSuccess(_reply, do_mute) {
      client.setQueryData(queryKey, do_mute);
      void client.invalidateQueries({ queryKey });
      showSnackbar('Successfully updated');
    },
    onError: () => showSnackbar("That couldn't be saved."),
  });

  return (
    <View style={styles.fill}>
      <ScreenHeader title="Support Settings" />
      <QueryView query={query}>
        {(stored) => {
          const isMuted = isPending ? variables : stored;
          const turn = () => {
            if (!isPending) mutate(!isMuted);
          };
          return (
            <View style={styles.row}>
              <SwitchRow label="Allow Notification for User Queries?" value={!isMuted} onChange={turn} />
            </View>
          );
        }}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { justifyContent: 'center', minHeight: 64, paddingHorizontal: 16 },
});

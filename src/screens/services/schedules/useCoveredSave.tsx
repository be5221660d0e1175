import { useIsFocused } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { REQUEST_FAILED } from '@/api';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { Loader } from '@/components/query/Loader';
import { useRequest } from '@/components/query/useRequest';
import { palette } from '@/config/palette';
import { settle } from '@/state/community/requests';
import { showSnackbar } from '@/state/snackbar';

const ignore = () => {};

/** Saves behind a spinner that blocks all input, then shows the message that `done` returns. Render `cover`. */
export function useCoveredSave() {
  const [isSaving, run] = useRequest(showSnackbar);
  const isFocused = useIsFocused();

  function save<Reply>(request: () => Promise<Reply>, done: (reply: Reply) => string, otherwise = REQUEST_FAILED) {
    void run(() => settle(request(), { done, otherwise }));
  }

  const cover = (
    <DialogFrame visible={isSaving && isFocused} label="Saving" onClose={ignore} dim={0.5} style={styles.cover}>
      <Loader color={palette.pureWhite} />
    </DialogFrame>
  );
  return { save, cover };
}

const styles = StyleSheet.create({ cover: { alignSelf: 'center' } });

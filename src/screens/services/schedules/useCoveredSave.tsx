import { StyleSheet } from 'react-native';

import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { Loader } from '@/components/query/Loader';
import { useRequest } from '@/components/query/useRequest';
import { palette } from '@/config/palette';
import { showSnackbar } from '@/state/snackbar';

const ignore = () => {};

/** Saves behind a spinner that blocks all input, then shows the message that `done` returns. Render `cover`. */
export function useCoveredSave() {
  const [isSaving, run] = useRequest(showSnackbar);

  function save<Reply>(request: () => Promise<Reply>, done: (reply: Reply) => string, otherwise?: string) {
    void run(request, done, otherwise);
  }

  const cover = (
    <DialogFrame visible={isSaving} label="Saving" onClose={ignore} dim={0.5} style={styles.cover}>
      <Loader color={palette.pureWhite} />
    </DialogFrame>
  );
  return { save, cover };
}

const styles = StyleSheet.create({ cover: { alignSelf: 'center' } });

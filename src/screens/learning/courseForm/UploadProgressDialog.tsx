import { StyleSheet } from 'react-native';

import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { CircularProgress } from '@/components/forms/CircularProgress';
import type { UploadState } from '@/components/pictures/uploader';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { ActionButton } from '@/features/selling/ActionButton';
import { showSnackbar } from '@/state/snackbar';

import { bytesToSize } from './uploadRules';

type Props = Pick<UploadState, 'progress'> & { cancel: () => void };

/** Blocks the screen during an upload; only "Cancel" closes it. Mount it while `useUpload` reports `isUploading`. */
export function UploadProgressDialog({ progress: { percent, loaded, total }, cancel }: Props) {
  const confirm = useConfirm();

  async function cancelFileUpload() {
    if (!(await confirm({ title: 'Are you sure you want to cancel uploading?', cancel: 'NO', button: 'Yes' }))) return;
    cancel();
    showSnackbar('Uploading Cancelled.');
  }

  return (
    <DialogFrame label="Uploading" visible onClose={() => {}} dim={0.7} hidesKeyboard style={styles.card}>
      <CircularProgress
        percent={percent}
        ringColor={palette.greenBase2}
        ringBgColor={palette.blackBase2}
        textFontColor={palette.pureWhite}
      />
      <Text style={styles.size}>
        {total ? `${bytesToSize(loaded)} of ${bytesToSize(total)} uploaded` : 'Preparing the file'}
      </Text>
      <Text style={styles.note}>{'Uploading might take few minutes\nDo not close this screen !'}</Text>
      <ActionButton
        icon="close-circle"
        label="Cancel"
        color={palette.pureWhite}
        background={palette.danger}
        onPress={() => void cancelFileUpload()}
      />
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 16, padding: 24, borderRadius: 12, backgroundColor: palette.blackVar },
  size: { ...textStyles.label, color: palette.pureWhite },
  note: { ...textStyles.note, textAlign: 'center', color: palette.grayLighter },
});

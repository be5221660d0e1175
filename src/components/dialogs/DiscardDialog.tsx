import { palette } from '@/config/palette';

import { CustomModal } from './CustomModal';

type Props = { visible: boolean; onStay: () => void; onDiscard: () => void };

/** Asks for confirmation before leaving a screen with unsaved input. */
export const DiscardDialog = ({ visible, onStay, onDiscard }: Props) => (
  <CustomModal
    isVisible={visible}
    closeModal={onStay}
    infoText="You are exiting the page. Information you’ve entered will be discarded"
    option1="Cancel"
    onContinue={onStay}
    option2="Discard"
    opt2Color={palette.red}
    onDone={onDiscard}
  />
);

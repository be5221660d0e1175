import { palette } from '@/config/palette';

import { CustomModal } from './CustomModal';

const DISCARD_TEXT = 'You are exiting the page. Information you’ve entered will be discarded';

type Props = { visible: boolean; text?: string; onStay: () => void; onDiscard: () => void };

/** Asks for confirmation before leaving a screen with unsaved input. */
export const DiscardDialog = ({ visible, text = DISCARD_TEXT, onStay, onDiscard }: Props) => (
  <CustomModal
    isOverOthers
    isVisible={visible}
    closeModal={onStay}
    infoText={text}
    option1="Cancel"
    onContinue={onStay}
    option2="Discard"
    opt2Color={palette.red}
    onDone={onDiscard}
  />
);

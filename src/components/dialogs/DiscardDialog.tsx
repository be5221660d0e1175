import { palette } from '@/config/palette';

import { CustomModal } from './CustomModal';

type Props = { visible: boolean; text: string; onStay: () => void; onDiscard: () => void };

/** Asks before a screen is left with something typed. */
export const DiscardDialog = ({ visible, text, onStay, onDiscard }: Props) => (
  <CustomModal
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

import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';

import { palette } from '@/config/palette';

import { CustomModal } from '../dialogs/CustomModal';

/** Asks before a screen with unsaved edits closes, whichever way it is left. */
export function DiscardGuard({ isEdited }: { isEdited: boolean }) {
  const navigation = useNavigation();
  const [leaving, setLeaving] = useState<NavigationAction>();
  usePreventRemove(isEdited, ({ data }) => setLeaving(data.action));

  const stay = () => setLeaving(undefined);
  return (
    <CustomModal
      isVisible={!!leaving}
      closeModal={stay}
      infoText="You are exiting the page. Information you've entered will be discarded"
      option1="Cancel"
      onContinue={stay}
      option2="Discard"
      opt2Color={palette.red}
      onDone={() => {
        stay();
        if (leaving) navigation.dispatch(leaving);
      }}
    />
  );
}

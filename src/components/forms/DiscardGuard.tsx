import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';

import { goBack } from '@/navigation/rootNavigation';

import { DiscardDialog } from '../dialogs/DiscardDialog';

type Props = {
  isEdited: boolean;
  /** Nobody leaves meanwhile: what is on its way can't be discarded. */
  isSaving?: boolean;
};

/** Asks before a screen with unsaved edits closes, whichever way it is left. */
export function DiscardGuard({ isEdited, isSaving = false }: Props) {
  const navigation = useNavigation();
  const [leaving, setLeaving] = useState<NavigationAction>();
  usePreventRemove(isEdited || isSaving, ({ data }) => {
    if (!isSaving) setLeaving(data.action);
  });

  const stay = () => {
    setLeaving(undefined);
    // A link opens a loading screen first, which then has nowhere to go.
    if (!navigation.isFocused()) goBack();
  };
  return (
    <DiscardDialog
      visible={!!leaving}

      onStay={stay}
      onDiscard={() => {
        setLeaving(undefined);
        if (leaving) navigation.dispatch(leaving);
      }}
    />
  );
}

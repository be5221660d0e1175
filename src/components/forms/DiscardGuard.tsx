import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useState } from 'react';

import { goBack } from '@/navigation/rootNavigation';

import { DiscardDialog } from '../dialogs/DiscardDialog';

type Props = {
  isEdited: boolean;
  /** Blocks leaving: a request in flight can't be discarded. */
  isSaving?: boolean;
  text?: string;
};

/** Asks for confirmation before any navigation removes a screen with unsaved edits. */
export function DiscardGuard({ isEdited, isSaving = false, text }: Props) {
  const navigation = useNavigation();
  const [leaving, setLeaving] = useState<NavigationAction>();
  usePreventRemove(isEdited || isSaving, ({ data }) => {
    if (!isSaving) setLeaving(data.action);
  });

  const stay = () => {
    setLeaving(undefined);
    // A deep link pushes a loading screen first; pop it, or the user would be stuck there.
    if (!navigation.isFocused()) goBack();
  };
  return (
    <DiscardDialog
      visible={!!leaving}
      text={text}
      onStay={stay}
      onDiscard={() => {
        setLeaving(undefined);
        if (leaving) navigation.dispatch(leaving);
      }}
    />
  );
}

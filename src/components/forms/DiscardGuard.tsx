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

/** Holds back any navigation that removes the screen while `isEdited`, until `stay` or `leave` is called. */
export function useLeaveGuard(isEdited: boolean, isSaving: boolean) {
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
  const leave = () => {
    setLeaving(undefined);
    if (leaving) navigation.dispatch(leaving);
  };
  return { isAsking: !!leaving, stay, leave };
}

/** Asks for confirmation before any navigation removes a screen with unsaved edits. */
export function DiscardGuard({ isEdited, isSaving = false, text }: Props) {
  const { isAsking, stay, leave } = useLeaveGuard(isEdited, isSaving);
  return <DiscardDialog visible={isAsking} text={text} onStay={stay} onDiscard={leave} />;
}

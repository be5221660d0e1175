import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { type ReactNode, use, useEffect, useState } from 'react';

import { useSignal } from '@/lib/signal';
import { goBack } from '@/navigation/rootNavigation';

import { DiscardDialog } from '../dialogs/DiscardDialog';
import { createEdits, EditsContext, unguarded } from './edits';

/** Asks for confirmation before any navigation removes a screen with unsaved edits. Wraps every screen. */
export function LeaveGuard({ children }: { children: ReactNode }) {
  const [edits] = useState(createEdits);
  return (
    <EditsContext value={edits}>
      {children}
      <Guard />
    </EditsContext>
  );
}

function Guard() {
  const edits = use(EditsContext);
  const navigation = useNavigation();
  const question = useSignal(edits.question);
  const hasOwnDialog = useSignal(edits.hasOwnDialog);

  usePreventRemove(useSignal(edits.isTouched), ({ data: { action } }) => {
    if (!edits.isChanged()) return navigation.dispatch(action);
    edits.question.set({
      stay() {
        edits.question.set(undefined);
        // A deep link pushes a loading screen first; pop it, or the user would be stuck there.
        if (!navigation.isFocused()) goBack();
      },
      leave() {
        edits.question.set(undefined);
        navigation.dispatch(action);
      },
    });
  });

  return question && !hasOwnDialog && <DiscardDialog visible onStay={question.stay} onDiscard={question.leave} />;
}

/** For a screen that asks with a dialog of its own: what its buttons do, while it is to be shown. */
export function useLeaveQuestion() {
  const { question, hasOwnDialog } = use(EditsContext);
  useEffect(() => hasOwnDialog.set(true), [hasOwnDialog]);
  return useSignal(question);
}

/** Fields whose text is kept elsewhere, or isn't worth a question. */
export const Unguarded = ({ children }: { children: ReactNode }) => (
  <EditsContext value={unguarded}>{children}</EditsContext>
);

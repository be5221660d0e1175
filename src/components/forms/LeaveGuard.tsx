import { StackActions, useNavigation, usePreventRemove } from '@react-navigation/native';
import { type ReactNode, use, useEffect, useState } from 'react';

import { useSignal } from '@/lib/signal';
import { goBack } from '@/navigation/rootNavigation';

import { CustomModal } from '../dialogs/CustomModal';
import { CustomPortal } from '../dialogs/CustomPortal';
import { DiscardDialog } from '../dialogs/DiscardDialog';
import { createGuard, GuardContext } from './guard';

/** Asks for confirmation before any navigation removes a screen with unsaved edits. Wraps every screen. */
export function LeaveGuard({ children }: { children: ReactNode }) {
  const [guard] = useState(() => createGuard());
  return (
    <GuardContext value={guard}>
      {children}
      <ScreenGuard />
    </GuardContext>
  );
}

function ScreenGuard() {
  const guard = use(GuardContext);
  const navigation = useNavigation();
  useEffect(
    () =>
      guard.frameWith({
        // Without a target, the action would remove whichever screen is on top.
        close: () => navigation.dispatch((stack) => ({ ...StackActions.pop(), target: stack.key })),
      }),
    [guard, navigation],
  );

  const isUnsaved = !!useSignal(guard.state);
  usePreventRemove(isUnsaved, ({ data: { action } }) =>
    guard.ask(
      () => navigation.dispatch(action),
      // A deep link pushes a loading screen first; pop it, or the user would be stuck there.
      () => navigation.isFocused() || goBack(),
    ),
  );
  return <GuardDialogs />;
}

type DialogProps = {
  question: { stay: () => void; leave: () => void };
  text: string;
  /** The buttons. */
  stay?: string;
  leave?: string;
  color?: string;
};

export const LeaveDialog = ({ question, text, stay = 'Stay', leave = 'Leave', color }: DialogProps) => (
  <CustomModal
    isOverOthers
    isVisible
    infoText={text}
    option1={stay}
    option2={leave}
    opt2Color={color}
    closeModal={question.stay}
    onContinue={question.stay}
    onDone={question.leave}
  />
);

/** The questions and messages of the forms on a screen or sheet. */
export function GuardDialogs() {
  const { state, question, hasOwnDialog, notice } = use(GuardContext);
  const isSending = useSignal(state) === 'sending';
  const asked = useSignal(question);
  const isAskedElsewhere = useSignal(hasOwnDialog);
  const shown = useSignal(notice);
  return (
    <>
      {asked && isSending && (
        <LeaveDialog question={asked} text="This is still being sent. You can leave; we'll tell you how it ends." />
      )}
      {asked && !isSending && !isAskedElsewhere && (
        <DiscardDialog visible onStay={asked.stay} onDiscard={asked.leave} />
      )}
      {shown && (
        <CustomPortal visible mainText={shown.text} doneText={shown.button ?? 'DONE'} hideDialog={shown.onDone} />
      )}
    </>
  );
}

/** For a screen that asks with a dialog of its own, while `isOwn`: what its buttons do, while it is to be shown. */
export function useLeaveQuestion(isOwn = true) {
  const { question, hasOwnDialog, state } = use(GuardContext);
  useEffect(() => {
    hasOwnDialog.set(isOwn);
    return () => hasOwnDialog.set(false);
  }, [hasOwnDialog, isOwn]);
  const isSending = useSignal(state) === 'sending';
  const asked = useSignal(question);
  return isOwn && !isSending ? asked : undefined;
}

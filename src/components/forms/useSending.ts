import { type NavigationAction, StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';

import { useRequest } from '@/components/query/useRequest';
import { WENT_WRONG } from '@/state/community/requests';
import { showSnackbar } from '@/state/snackbar';

import { useMarkSaved } from './edits';

/** Sends one request at a time and, on success, closes this screen (never another) if it is still mounted. */
export function useSending(leaving: NavigationAction = StackActions.pop()) {
  const navigation = useNavigation();
  const [isRunning, run] = useRequest(showSnackbar);
  const [isSent, setIsSent] = useState(false);
  const markSaved = useMarkSaved();

  const leave = useEffectEvent(() => {
    markSaved();
    // Without a target, the action would remove whichever screen is on top.
    navigation.dispatch((stack) => ({ ...leaving, target: stack.key }));
  });
  useEffect(() => {
    if (isSent) leave();
  }, [isSent]);

  /** `done` returns the success message. `otherwise` is the fallback error message. */
  function send<Reply>(
    request: () => Promise<Reply>,
    done: (reply: Reply) => string | void,
    otherwise: string = WENT_WRONG,
  ) {
    Keyboard.dismiss();
    void run(
      request,
      (reply) => {
        const text = done(reply);
        setIsSent(true);
        return text;
      },
      otherwise,
    );
  }
  return { isBusy: isRunning || isSent, isSent, send };
}

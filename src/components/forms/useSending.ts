import { StackActions, type StackActionType, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';

import { useRequest } from '@/components/query/useRequest';
import { showSnackbar } from '@/state/snackbar';

import { settle } from '@/state/community/requests';

/**
 * One request at a time. After a success the screen leaves, if it is still open, and moves no other.
 * `isSent` comes first, so that nobody is asked whether to discard what was just sent.
 */
export function useSending(leaving: StackActionType = StackActions.pop()) {
  const navigation = useNavigation();
  const [isRunning, run] = useRequest(showSnackbar);
  const [isSent, setIsSent] = useState(false);

  // Without a target it would be the topmost screen that goes.
  const leave = useEffectEvent(() => navigation.dispatch((stack) => ({ ...leaving, target: stack.key })));
  useEffect(() => {
    if (isSent) leave();
  }, [isSent]);

  /** `done` gives the text that tells of the success. */
  function send<Reply>(request: () => Promise<Reply>, done: (reply: Reply) => string) {
    Keyboard.dismiss();
    void run(() =>
      settle(request(), {
        done(reply) {
          const text = done(reply);
          setIsSent(true);
          return text;
        },
      }),
    );
  }
  return { isBusy: isRunning || isSent, isSent, send };
}

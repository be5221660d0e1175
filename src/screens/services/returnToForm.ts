import { CommonActions } from '@react-navigation/native';

import type { ServiceFormResult } from '@/navigation/params/services';
import { goBack, navigationRef } from '@/navigation/rootNavigation';

/** Passes a result to the service form below the focused screen, and closes that screen. */
export function returnToForm({ question, dataKey, scheduleId }: ServiceFormResult) {
  const state = navigationRef.getRootState();
  const form = state?.routes.findLast(({ name }) => name === 'AddNewServicePersonalInteraction');
  if (state && form) {
    // All three keys are set, so that merging clears the previous result.
    const result = CommonActions.setParams({ question, dataKey, scheduleId });
    navigationRef.dispatch({ ...result, source: form.key, target: state.key });
  }
  goBack();
}

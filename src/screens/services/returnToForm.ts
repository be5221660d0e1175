import { StackActions } from '@react-navigation/native';

import type { ServiceFormResult } from '@/navigation/params/services';
import { goBack, navigationRef } from '@/navigation/rootNavigation';

const FORM = 'AddNewServicePersonalInteraction';

/** Closes the focused screen and passes its result to the service form below it. */
export function returnToForm({ question, dataKey, scheduleId }: ServiceFormResult) {
  if (!navigationRef.getRootState()?.routes.some(({ name }) => name === FORM)) return void goBack();
  // All three keys are set, so that merging clears the previous result.
  navigationRef.dispatch(StackActions.popTo(FORM, { question, dataKey, scheduleId }, { merge: true }));
}

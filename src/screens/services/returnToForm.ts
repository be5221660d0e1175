import type { ServiceFormResult } from '@/navigation/params/services';
import { returnTo } from '@/navigation/rootNavigation';

/** Passes a result to the service form. All three keys are set, so that merging clears the previous result. */
export const returnToForm = ({ question, dataKey, scheduleId }: ServiceFormResult) =>
  returnTo('AddNewServicePersonalInteraction', { question, dataKey, scheduleId });

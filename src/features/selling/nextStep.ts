// Where a form goes once its offering is saved.
import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';

import { useMarkSaved } from '@/components/forms/edits';
import type { PackageStepParams } from '@/navigation/params/offerings';
import { type Target, target } from '@/navigation/rootNavigation';
import { store } from '@/state/store';

/**
 * The step to `AddToPackage`, if the community has feed spaces and the backend asks for it.
 * `isRequested` is the `is_redirection_needed_on_package_crud_page` of the response or record.
 */
export const packageStep = (isRequested: boolean | undefined, params: PackageStepParams) =>
  isRequested && store.getState().communityMetadata.has_spaces ? target('AddToPackage', params) : undefined;

/**
 * Navigates only while this screen is focused: a step given in the background waits until the screen is back.
 * `AddToPackage` is pushed, because it closes the screen below itself; any other screen replaces this one.
 *
 * `isDone` is true from `moveOn` onwards, and the form must not send again. If the screen is focused again after its
 * step it closes, unless `isReusable`, which suits an editor.
 */
export function useNextStep({ isReusable = false } = {}) {
  const navigation = useNavigation();
  const [step, setStep] = useState<Target>();
  const taken = useRef<Target>(undefined);
  const markSaved = useMarkSaved();

  useFocusEffect(
    useCallback(() => {
      if (!step) return;
      if (taken.current === step) return isReusable ? setStep(undefined) : navigation.goBack();
      taken.current = step;
      markSaved();
      const open = step.name === 'AddToPackage' ? StackActions.push : StackActions.replace;
      navigation.dispatch(open(step.name, step.params));
    }, [step, isReusable, navigation, markSaved]),
  );

  return { isDone: !!step, moveOn: (next: Target) => setStep(next) };
}

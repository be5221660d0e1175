import type { PackageStepParams } from '@/navigation/params/offerings';
import { target } from '@/navigation/rootNavigation';
import { store } from '@/state/store';

/**
 * The step to `AddToPackage`, if the community has feed spaces and the backend asks for it.
 * `isRequested` is the `is_redirection_needed_on_package_crud_page` of the response or record.
 */
export const packageStep = (isRequested: boolean | undefined, params: PackageStepParams) =>
  isRequested && store.getState().communityMetadata.has_spaces ? target('AddToPackage', params) : undefined;

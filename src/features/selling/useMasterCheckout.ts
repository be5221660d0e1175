import { useEffect, useState } from 'react';

import { startPolling, stopPolling } from '@/components/query/polling';
import { reloadUserSettings } from '@/state/auth/startUp';
import { openMasterSubscriptionURL } from '@/state/links/offeringLinks';
import { showSnackbar } from '@/state/snackbar';
import { store } from '@/state/store';

/**
 * Returns a function that opens the checkout of the community's package. After that the user settings are refetched
 * whenever the app returns to the foreground, for as long as `isLocked`.
 */
export function useMasterCheckout(isLocked: boolean) {
  const [wasOpened, setWasOpened] = useState(false);
  useEffect(() => {
    if (!wasOpened || !isLocked) return;
    // After an error the next return to the foreground tries again.
    const polling = startPolling(() => reloadUserSettings().catch(() => {}));
    return () => stopPolling(polling);
  }, [wasOpened, isLocked]);

  return (url?: string) => {
    if (!url && !store.getState().communityMetadata.package_url) {
      return showSnackbar("The membership isn't on sale right now.");
    }
    setWasOpened(true);
    void openMasterSubscriptionURL(url);
  };
}

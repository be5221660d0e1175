import { Button } from '@/components/buttons/Button';
import { chooseCommunity } from '@/state/auth/session';

import { SignOutButton } from './SignOutButton';
import { useHasOtherCommunities } from './useHasOtherCommunities';

/** For a screen that comes before the home: leads back to the list of communities, and to the sign-in. */
export const WaysOut = () => (
  <>
    {useHasOtherCommunities() && <Button label="Communities" onPress={() => void chooseCommunity()} quiet />}
    <SignOutButton label="Sign out" quiet />
  </>
);

import { Button } from '@/components/buttons/Button';
import { Blocked } from '@/features/home/Blocked';
import { updateApp } from '@/state/storeUpdate';

export const CommunityGone = () => (
  <Blocked icon="planet-outline" title="Oh Snap!" text="This community is no longer available." showLogout />
);

export const UpdateRequired = () => (
  <Blocked
    icon="cloud-download-outline"
    title="Update App"
    text="Continue on the new version of the app and enjoy latest features and improvements"
  >
    <Button label="Update Now" onPress={() => void updateApp()} />
  </Blocked>
);

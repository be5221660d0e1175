import { useQuery } from '@tanstack/react-query';

import { oncePerVisit } from '@/components/forms/FormScreen';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { navigate } from '@/navigation/rootNavigation';
import { tokenStorage } from '@/platform/tokenStorage';

import { LinkCard } from './LinkCard';

/** The creator's link for receiving gifts. */
export default function SuperThanks() {
  const { data: link } = useQuery({
    queryKey: ['superThanksUrl'],
    queryFn: async () => (await tokenStorage.fetchToken('super_thanks_url')) || '',
    ...oncePerVisit,
  });
  return (
    <>
      <ScreenHeader
        title="Super Thanks"
        showCustomIcon
        customIconName="people-outline"
        customIconLabel="Received Gifts"
        onSubmit={() => navigate('ListsReceivedTips')}
      />
      <LinkCard
        icon="rocket"
        link={link}
        text="Receive monetary gifts from fans by sharing super thanks links, thereby strengthening relationship with your fanbase."
        shareLabel="SHARE"
        shareTitle="Send me Super Thanks"
        shareMessage={'Now you can send me Super Thanks. Just click on the below url to send 👇👇 \n\n'}
      />
    </>
  );
}

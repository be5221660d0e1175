/*
 * Loads the landing data and shows either the services home or the access card. One query feeds
 * both, and the page's refresh refetches it, so a changed access status switches the content in
 * place.
 */
import { View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { QueryView } from '@/components/query/QueryView';

import { look, RefreshablePage } from '../parts';
import { AccessCard } from './AccessCard';
import { ServicesHome } from './ServicesHome';
import { useLanding } from './useLanding';

export default function AddNewPersonalInteraction() {
  const query = useLanding();
  return (
    <View style={look.ground}>
      <ScreenHeader title="One to One Interaction" />
      <RefreshablePage refetch={query.refetch}>
        <QueryView query={query}>
          {(landing) => {
            // Just 'ACCEPTED' opens the services; a missing status leads to the card.
            const status = landing.statusAndContact.accessStatus;
            return status === 'ACCEPTED' ? <ServicesHome landing={landing} /> : <AccessCard status={status} />;
          }}
        </QueryView>
      </RefreshablePage>
    </View>
  );
}

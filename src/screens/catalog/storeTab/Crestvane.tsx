import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import type { CrestvaneOfferingItem } from '@/api/community/catalog';
import { Touchable } from '@/components/buttons/Touchable';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { openWebLink } from '@/components/messages/openWebLink';
import { Image } from '@/components/pictures/Image';
import { QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';

import { NOTHING } from '../emptyTexts';
import { KINDS } from '../kinds';
import { CardSkeleton, page } from '../OfferingCard';

function open({ title, redirectTo }: CrestvaneOfferingItem) {
  if (redirectTo?.type === 'external' && redirectTo.url) return void openWebLink(redirectTo.url);
  const offering = redirectTo?.type === 'in_app' ? redirectTo.offering : undefined;
  if (offering?.type === KINDS.external.search) return navigate('ExternalOfferingsFull', { title });
  if (offering?.type !== KINDS.automation.search) return;
  if (offering.ref_code) navigate('AutomationGroupSingleDetailedPage', { refCode: offering.ref_code });
  else navigate('WhatsappAndTelegramOfferings', { title, filterName: offering.filter });
}

/** One customer's offerings tab: large pictures that the backend lays out. */
export function Crestvane() {
  const query = useQuery({
    queryKey: ['offeringsTemplate'],
    queryFn: async () => (await communityApi.getCrestvaneOffering()).data,
  });
  return (
    <View style={page}>
      <ScreenHeader title="Offerings" hideBack margin={20} />
      <QueryView query={query} loading={<CardSkeleton />} isEmpty={({ length }) => !length} empty={NOTHING.offered}>
        {(entries) => (
          <ScrollView contentContainerStyle={styles.list}>
            {entries.map((entry, index) => (
              <Touchable key={index} label={entry.title} onPress={() => open(entry)} style={styles.entry}>
                <Text style={textStyles.label}>{entry.title}</Text>
                <Image source={entry.image} contentFit="cover" style={styles.picture} />
              </Touchable>
            ))}
          </ScrollView>
        )}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 30, padding: 20 },
  entry: { gap: 12 },
  picture: { aspectRatio: 69 / 34, borderRadius: 10, backgroundColor: palette.gainsboro },
});

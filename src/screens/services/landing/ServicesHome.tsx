/*
 * Shows the landing page of a creator with access: the shareable link, the kinds of service to
 * create, up to five services, and shortcuts to related screens. Everything comes from the
 * `landing` prop, and almost every press just navigates. The exception is the link card, which
 * shares through a debounced function.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { ProviderLandingData, ServiceRecord } from '@/api/account/services';
import { Touchable } from '@/components/buttons/Touchable';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { shareUrl } from '@/features/selling/links';
import { debounce } from '@/lib/debounce';
import { navigate } from '@/navigation/rootNavigation';

import { kinds, priceText } from '../kinds';
import { Band, IconLine, KindChip, look } from '../parts';

/**
 * `as const` keeps the kinds as literals, so they can index `kinds` for the icon and colour.
 */
const tiles = [
  ['video_call', 'Video call'],
  ['audio_call', 'Phone call'],
] as const;

/**
 * Title, action word and route of each row. The route doubles as the React key, so a route can be
 * listed just once.
 */
const shortcuts = [
  ['Update landing page', 'UPDATE', 'UserBioSettings'],
  ['Confirm your availability', 'CONFIGURE', 'AddNewServiceAvailabilityPersonalInteraction'],
  ['View all bookings', 'VIEW', 'CheckUpcomingAndPreviousCallsAndQueries'],
  ['View all services', 'VIEW', 'ViewAllServices'],
] as const;

/**
 * The title repeats the address, so the shared text names the page even where the message is not
 * shown.
 */
const shareProfile = (url: string) =>
  shareUrl(url, { title: `View my profile ${url} on Zove`, message: 'Use the link to view my profile on Zove.' });

function LinkCard({ link }: { link: string }) {
  // The state initializer runs once, so the debounced function survives re-renders. A new one on
  // each render would have its own timer, and quick presses would no longer be merged within the
  // 500 ms.
  const [share] = useState(() => debounce(shareProfile, 500));
  return (
    <View style={[look.card, look.row, styles.linkCard]}>
      <Text numberOfLines={2} style={styles.link}>
        {link}
      </Text>
      <Touchable label="Share" onPress={() => share(`https://${link}`)} style={styles.share}>
        <Text style={styles.shareText}>Share</Text>
      </Touchable>
    </View>
  );
}

function ServiceCard({ service }: { service: ServiceRecord }) {
  // The card takes 70% of the window, 280 points of 400, so the edge of the next one stays visible
  // as a hint to scroll. The hook keeps this right when the window changes size.
  const { width } = useWindowDimensions();
  // The duration line is left out when it is missing or 0. The `!!` keeps a 0 from being rendered
  // as loose text outside a `Text`.
  return (
    <Touchable
      label={`${service.name}, ${priceText(service.price)}`}
      onPress={() => navigate('SingleDetailedService', { id: service._id })}
      style={[look.card, { width: width * 0.7 }]}
    >
      <Text numberOfLines={1} style={textStyles.label}>
        {service.name}
      </Text>
      <Text numberOfLines={1} style={textStyles.note}>
        {service.description}
      </Text>
      <KindChip type={service.type} />
      <View style={styles.facts}>
        {!!service.duration && <IconLine icon="hourglass-outline">{`${service.duration} minutes`}</IconLine>}
        <IconLine icon="cash-outline">{priceText(service.price)}</IconLine>
      </View>
    </Touchable>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Text role="heading" style={styles.heading}>
    {text}
  </Text>
);

/** The landing of a creator whose access is accepted. */
export function ServicesHome({ landing }: { landing: ProviderLandingData }) {
  // A missing list counts as empty and hides the whole section, heading included. In the list
  // itself, the map reads just `service?._id`, with the position as a spare key; the other fields
  // are read when `ServiceCard` renders, below `RowBoundary`, so a broken entry does not throw
  // here.
  const { landingUrl, services = [], statusAndContact } = landing;
  // Passed along when creating a service, where it fills in the contact section of the new form.
  const { contactDetails } = statusAndContact;
  return (
    <>
      <Band style={!!landingUrl && styles.overlapped} />
      {!!landingUrl && <LinkCard link={landingUrl} />}

      <Heading text="Create a new service" />
      <View style={styles.tiles}>
        {tiles.map(([service, label]) => (
          <Touchable
            key={service}
            label={label}
            onPress={() => navigate('AddNewServicePersonalInteraction', { service, contactDetails })}
            style={[look.card, styles.tile]}
          >
            <Ionicons name={kinds[service].icon} size={36} color={kinds[service].color} />
            <Text style={textStyles.label}>{label}</Text>
          </Touchable>
        ))}
      </View>

      {services.length > 0 && (
        <View>
          <Heading text="Active services" />
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
            {services.slice(0, 5).map((service, position) => (
              <RowBoundary key={service?._id ?? position} item={service}>
                <ServiceCard service={service} />
              </RowBoundary>
            ))}
          </ScrollView>
        </View>
      )}

      <View style={styles.shortcuts}>
        {shortcuts.map(([title, action, route]) => (
          <Touchable key={route} label={title} onPress={() => navigate(route)} style={[look.card, look.row]}>
            <Text style={[textStyles.label, look.fill]}>{title}</Text>
            <Text style={styles.action}>{action}</Text>
          </Touchable>
        ))}
      </View>
    </>
  );
}

/**
 * The band and the link card work together: the band gets 48 points of padding below when a link
 * exists, and the card moves up 28 into it, leaving 20 above the card. Changing one number means
 * checking the other.
 */
const styles = StyleSheet.create({
  overlapped: { paddingBottom: 48 },
  linkCard: { marginTop: -28, marginHorizontal: 16, paddingVertical: 6, paddingRight: 0 },
  link: { ...textStyles.note, flex: 1, color: palette.textBlack },
  share: { justifyContent: 'center', paddingHorizontal: 16 },
  shareText: { ...textStyles.label, color: palette.blue },
  heading: { ...textStyles.heading, marginTop: 24, marginBottom: 8, marginHorizontal: 16 },
  tiles: { flexDirection: 'row', gap: 12, paddingHorizontal: 16 },
  tile: { flex: 1, alignItems: 'center' },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  shortcuts: { gap: 8, paddingHorizontal: 16, paddingVertical: 24 },
  action: { ...textStyles.label, fontSize: 14, color: themeColors.primary_color },
});

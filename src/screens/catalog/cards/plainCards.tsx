import { StyleSheet } from 'react-native';

import type { ExternalOfferingRecord } from '@/api/community/externalOfferings';
import type { SpaceCardItem } from '@/api/records';
import { openWebLink } from '@/components/messages/openWebLink';
import { palette } from '@/config/palette';
import { webLink } from '@/lib/format/links';
import { navigate } from '@/navigation/rootNavigation';
import { redirectToScreenFromURL } from '@/state/links/offeringLinks';
import { openSalesPage } from '@/state/links/salesPage';
import { useAppSelector } from '@/state/store';

import { CardFrame, STRIP_HEIGHT } from './CardFrame';
import { Banner, Body, type Fact, Facts, FooterRow, lowerLeft, Tag, textsOf, Title } from './cardParts';
import { type CardProps, linkOf, priceOf, startText } from './cardRules';

/** Only the creator's own lists show prices, and not if everything is sold through the master subscription. */
function usePrice({ item, fromProducts }: CardProps, prefix = '') {
  const isBundled = useAppSelector(({ communityMetadata }) => communityMetadata.is_master_subscription_enabled);
  return fromProducts && !isBundled ? prefix + priceOf(item) : undefined;
}

const PriceRow = ({ price, hasDivider }: { price: string | undefined; hasDivider?: boolean }) =>
  price !== undefined && <FooterRow text={price} hasDivider={hasDivider} />;

const open = ({ item, fromPurchases }: CardProps, params = {}) =>
  void redirectToScreenFromURL(linkOf(item), params, item, fromPurchases);

const stripOf = ({ item, openPackageSheet }: CardProps) => ({ packages: item.ship_data, openPackageSheet });

export function AutomationCardCustom(props: CardProps) {
  const { name, type, preview_pic, c_g_s_flag } = props.item;
  const price = usePrice(props, 'Base Plan at ');
  const isWhatsApp = !!type?.includes('whatsapp');
  const word = isWhatsApp ? 'WhatsApp' : 'Telegram';
  return (
    <CardFrame label={name} details={[word, price]} onPress={() => open(props)} {...stripOf(props)}>
      <Banner
        picture={preview_pic}
        colors={['#FFF7CD', '#E6FEF0']}
        icon={c_g_s_flag ? 'grid' : isWhatsApp ? 'logo-whatsapp' : 'paper-plane'}
        discColor={c_g_s_flag ? palette.forestGreen : isWhatsApp ? palette.whatsApp : palette.telegram}
        word={word}
      />
      <Body>
        <Title>{name}</Title>
      </Body>
      <PriceRow price={price} />
    </CardFrame>
  );
}

export function ChatsCard(props: CardProps) {
  const { id, name, type, preview_pic, url_prefix } = props.item;
  const price = usePrice(props, 'Base Plan at ');
  const word = type?.includes('channel') ? 'Channel' : 'Group';
  const params = { channelID: id, channelType: url_prefix?.includes('jcp') ? 'BroadcastChannelPaid' : 'GroupsPaid' };
  return (
    <CardFrame label={name} details={[word, price]} onPress={() => open(props, params)} {...stripOf(props)}>
      <Banner picture={preview_pic} colors={['#CDF0FF', '#FBFEE6']} icon="people" word={word} />
      <Body>
        <Title>{name}</Title>
      </Body>
      <PriceRow price={price} />
    </CardFrame>
  );
}

export function LMCardCustom(props: CardProps) {
  const { teaser_text, attachment_count } = props.item;
  const price = usePrice(props);
  const facts: Fact[] = [['attach', attachment_count && 'Attachments included']];
  const hasBody = !!(teaser_text || attachment_count);
  return (
    <CardFrame label={teaser_text || 'Pay to View'} details={[...textsOf(facts), price]} onPress={() => open(props)}>
      <Banner colors={['#CDFFE7', '#FEE6F2']} icon="lock-closed" word="Pay to View" />
      {hasBody && (
        <Body>
          <Title>{teaser_text}</Title>
          <Facts facts={facts} />
        </Body>
      )}
      <PriceRow price={price} hasDivider={hasBody} />
    </CardFrame>
  );
}

export function One2OneCardCustom(props: CardProps) {
  const { item, fromProducts } = props;
  const { name, type, booking, language, redirect_page } = item;
  const price = usePrice(props);
  const facts: Fact[] = [
    ['calendar-outline', booking?.slots_left && `${booking.slots_left} slots left`],
    ['time-outline', booking?.duration && `${booking.duration} minutes`],
    ['language', language],
  ];
  // Members book on the service's web page.
  const onPress = () =>
    fromProducts
      ? navigate('SingleDetailedService', { id: item.id ?? item._id })
      : void openSalesPage(webLink(redirect_page || linkOf(item)));
  return (
    <CardFrame label={name} details={[...textsOf(facts), price]} onPress={onPress}>
      <Banner
        colors={['#FFF4CD', '#E6F2FE']}
        icon={type?.includes('video') ? 'videocam' : 'call'}
        discColor={palette.pureWhite}
        iconColor={palette.black}
        word="Pay to Consult"
        isStacked
      />
      <Body>
        <Title>{name}</Title>
        <Facts facts={facts} />
      </Body>
      <PriceRow price={price} />
    </CardFrame>
  );
}

export function WebinarCardCustom({ isPurchased, ...props }: CardProps & { isPurchased?: boolean }) {
  const { title, time, duration, language, preview_pic } = props.item;
  const price = usePrice(props);
  const facts: Fact[] = [
    ['time-outline', duration && `${duration} min`],
    ['language', language],
  ];
  return (
    <CardFrame
      label={title}
      details={['Webinar', startText(time), ...textsOf(facts), price]}
      onPress={() => open({ ...props, fromPurchases: isPurchased || props.fromPurchases })}
      {...stripOf(props)}
    >
      <Banner picture={preview_pic} colors={['#CDE6FF', '#FEFBE6']} icon="videocam" word="Webinar">
        <Tag text="Zoom" icon="videocam" color={palette.verified} background={palette.pureWhite} style={lowerLeft} />
      </Banner>
      <Body>
        <Facts facts={[['calendar-outline', startText(time)]]} />
        <Title>{title}</Title>
        <Facts facts={facts} />
      </Body>
      <PriceRow price={price} />
    </CardFrame>
  );
}

export function EventsCardCustom({ isPastEvent, ...props }: CardProps & { isPastEvent?: boolean }) {
  const { id, title, date, location, language, cover_image, preview_pic } = props.item;
  const picture = cover_image || preview_pic;
  // The master subscription doesn't cover events.
  const price = props.fromProducts ? priceOf(props.item) : undefined;
  const facts: Fact[] = [
    ['location-outline', location],
    ['language', language],
  ];
  return (
    <CardFrame
      label={title}
      details={['Event', startText(date), ...textsOf(facts), price]}
      onPress={() => navigate('SingleEvent', { itemId: id, isEventExpired: isPastEvent })}
      {...stripOf(props)}
    >
      <Banner picture={picture} colors={['#D5CDFF', '#E6FEF0']} icon="location" word="Event">
        {!!picture && <Tag text="Offline event" icon="flag" style={lowerLeft} />}
      </Banner>
      <Body>
        <Facts facts={[['calendar-outline', startText(date)]]} />
        <Title>{title}</Title>
        <Facts facts={facts} />
      </Body>
      <PriceRow price={price} />
    </CardFrame>
  );
}

export function ExternalCard({ item, fromProducts }: CardProps<ExternalOfferingRecord>) {
  const { title, image_url, link } = item;
  const canEdit = useAppSelector(({ community }) => community.follower_roles?.can_create_external_offerings);
  const onPress = () => (fromProducts || canEdit ? navigate('AddExternalProducts', { item }) : void openWebLink(link));
  return (
    <CardFrame label={title} details={['External Link']} onPress={onPress}>
      <Banner picture={image_url} colors={['#D5CDFF', '#FEF8E6']} icon="open-outline" word={title} />
      {!!image_url && (
        <>
          <Body>
            <Title>{title}</Title>
          </Body>
          <FooterRow text="External Link" icon="open-outline" />
        </>
      )}
    </CardFrame>
  );
}

export function FeedCardCustom(props: CardProps<SpaceCardItem>) {
  const { item } = props;
  const isFree = !!item.space_id && item.space_id === item.community_id;
  return (
    <CardFrame
      label={item.name}
      details={[isFree && 'Free Feed']}
      onPress={() => navigate('AddFeed', { item })}
      {...stripOf(props)}
    >
      <Banner
        picture={item.space_banner_url}
        colors={['#FFDCCD', '#F8FEE6']}
        icon="newspaper"
        iconColor="#FDEAD8"
        word="Feed"
      >
        {isFree && (
          <Tag
            text="Free Feed"
            background={palette.primary}
            style={[styles.freeFeed, { top: item.ship_data?.length ? STRIP_HEIGHT : 0 }]}
          />
        )}
      </Banner>
      <Body>
        <Title>{item.name}</Title>
      </Body>
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  freeFeed: {
    position: 'absolute',
    alignSelf: 'center',
    minWidth: 100,
    justifyContent: 'center',
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
  },
});

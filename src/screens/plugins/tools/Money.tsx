import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

import type { InvestCard } from '@/api/account/settings';
import { Touchable } from '@/components/buttons/Touchable';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Image } from '@/components/pictures/Image';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';
import { mayCarryCredentials, withQuery } from '@/platform/address';
import { sendEvent } from '@/state/analytics';
import { openMasterSubscriptionURL } from '@/state/links/salesPage';
import { useAppSelector } from '@/state/store';

import { listStyles } from '../lists/Card';
import { Padlock, RetailerLogos } from './drawings';

type BlockProps = { isLocked: boolean; padlockAt: ViewStyle['top']; children: ReactNode };

const Block = ({ isLocked, padlockAt, children }: BlockProps) => (
  <View>
    <View collapsable={false} style={[styles.backing, isLocked && styles.dimmed]}>
      {children}
    </View>
    {isLocked && (
      <View pointerEvents="none" style={[styles.padlock, { top: padlockAt }]}>
        <Padlock size={50} />
      </View>
    )}
  </View>
);

const CallToAction = ({ text, isIdle }: { text?: string; isIdle?: boolean }) => (
  <View style={[styles.button, isIdle && styles.idle]}>
    <Text numberOfLines={1} style={styles.buttonText}>
      {text}
    </Text>
  </View>
);

export default function Money() {
  const metadata = useAppSelector(({ communityMetadata }) => communityMetadata);
  const { main_title, hubble = {}, invest = {} } = metadata.money ?? {};
  // Unlike in the Tools tab, the owner needs the package too.
  const isLocked = !metadata.user_purchased_master_package;
  const hint = isLocked ? 'Locked. Opens the membership checkout' : undefined;
  useFocusEffect(useCallback(() => sendEvent('Opened Bottomtab', { Tab: 'Money' }), []));

  async function openGiftCards() {
    sendEvent('Opened Money Item', { Item: 'Hubble' });
    if (!isLocked || (await openMasterSubscriptionURL())) navigate('HubbleWebView');
  }

  async function openPartner({ redirect_url: url, title }: InvestCard) {
    if (isLocked && !(await openMasterSubscriptionURL())) return;
    if (!url) return;
    void openLinkOrWarn(mayCarryCredentials(url) ? withQuery(url, { scrt_tkn: metadata.toolsSecretKey }) : url);
    sendEvent('Opened Money Item', { Item: 'Invest', Type: title });
  }

  return (
    <ScrollView style={listStyles.screen} contentContainerStyle={styles.content}>
      {!!main_title && (
        <Text role="heading" style={textStyles.title}>
          {main_title}
        </Text>
      )}
      <Block isLocked={isLocked} padlockAt={140}>
        <Touchable
          label={hubble.title ?? 'Save'}
          accessibilityHint={hint}
          onPress={() => void openGiftCards()}
          style={styles.panel}
        >
          <Text style={textStyles.title}>{hubble.title ?? 'Save'}</Text>
          <Text style={textStyles.note}>{hubble.description}</Text>
          <RetailerLogos />
          <CallToAction text={hubble.call_to_action} />
        </Touchable>
      </Block>
      <Block isLocked={isLocked} padlockAt="50%">
        <View style={styles.panel}>
          <Text role="heading" style={textStyles.title}>
            {invest.title ?? 'Invest'}
          </Text>
          {invest.sections?.map(({ title, description, cards }, position) => (
            <View key={position} style={styles.section}>
              <Text style={styles.sectionTitle}>{title}</Text>
              <Text style={textStyles.note}>{description}</Text>
              <View style={styles.cards}>
                {cards?.map((card, index) => (
                  <View key={index} style={styles.half}>
                    <Touchable
                      label={`${card.title}, ${card.call_to_action}`}
                      accessibilityHint={hint}
                      disabled={!isLocked && !card.redirect_url}
                      onPress={() => void openPartner(card)}
                      style={styles.card}
                    >
                      <Image source={card.image_url} transition={150} style={styles.image} />
                      <Text style={styles.cardTitle}>{card.title}</Text>
                      <CallToAction text={card.call_to_action} isIdle={!card.redirect_url} />
                    </Touchable>
                  </View>
                ))}
              </View>
            </View>
          ))}
        </View>
      </Block>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16, paddingTop: 24 },
  backing: { paddingRight: 3, paddingBottom: 3, borderRadius: 14, backgroundColor: palette.black },
  dimmed: { opacity: 0.5 },
  padlock: { position: 'absolute', alignSelf: 'center' },
  panel: { gap: 12, padding: 12, borderWidth: 1, borderRadius: 12, backgroundColor: palette.pureWhite },
  button: {
    height: 40,
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: palette.bgGold,
  },
  idle: { backgroundColor: '#D7D7D7' },
  buttonText: { ...textStyles.label, fontSize: 14, textAlign: 'center' },
  section: { gap: 8 },
  sectionTitle: {
    ...textStyles.label,
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: palette.yellowBorder,
    backgroundColor: palette.goldBase1,
  },
  cards: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -5 },
  half: { width: '50%', padding: 5 },
  card: {
    flexGrow: 1,
    minHeight: 194,
    justifyContent: 'space-between',
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.seperator,
    // A card without a page already has a grey button.
    opacity: 1,
  },
  image: { alignSelf: 'center', width: 70, height: 70, borderRadius: 35 },
  cardTitle: { ...textStyles.label, minHeight: 35, fontSize: 14, lineHeight: 18, textAlign: 'center' },
});

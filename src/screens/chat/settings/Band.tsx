import { lazy, Suspense, useState } from 'react';
import { Pressable, StyleSheet, Text as PlainText, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { ActionButton } from '@/features/selling/ActionButton';
import { AffiliateNote } from '@/features/selling/AffiliateShare';
import { copyOfferingLink, rewardText, shareOfferingLink } from '@/features/selling/links';

import { invitationTitle } from '../actions';
import { ChatPicture } from '../look/ChatPicture';
import { NameWithBadge } from '../look/NameWithBadge';
import { follow } from './follow';
import { dashboardsOf, type Facts, linkOf, subtitleOf } from './settingsRules';

const ImageViewer = lazy(() => import('@/components/pictures/ImageViewer'));

const tint = `${themeColors.primary_color}14`;

function Picture({ uri, name }: { uri?: string; name: string }) {
  const [isLarge, setIsLarge] = useState(false);
  const picture = (
    <View style={styles.ring}>
      <ChatPicture uri={uri} name={name} size={50} />
    </View>
  );
  if (!uri) return picture;
  return (
    <Pressable accessibilityRole="button" accessibilityLabel="Show picture" onPress={() => setIsLarge(true)}>
      {picture}
      <Suspense>{isLarge && <ImageViewer pictures={[uri]} onClose={() => setIsLarge(false)} />}</Suspense>
    </Pressable>
  );
}

function LinkCard({ facts, name }: { facts: Facts; name: string }) {
  const { kind, record } = facts;
  const link = linkOf(facts);
  if (!link) return null;
  const terms = link.showsReward ? record.affiliateData?.affliateText : undefined;
  const words = { title: invitationTitle(kind, name), message: 'Use the link to join the channel on Zove : \n' };
  return (
    <>
      <View style={styles.card}>
        {link.showsReward ? (
          <View>
            <Text style={styles.link}>Share your affiliate link and</Text>
            <Text style={styles.reward}>{rewardText(record.affiliateData)}</Text>
          </View>
        ) : (
          <PlainText style={styles.link}>{link.text}</PlainText>
        )}
        <View style={styles.buttons}>
          <ActionButton icon="copy" label="COPY" background={tint} onPress={() => void copyOfferingLink(record)} />
          <ActionButton
            icon="share-social"
            label="SHARE"
            color={palette.pureWhite}
            background={themeColors.primary_color}
            onPress={() => void shareOfferingLink(record, words)}
          />
        </View>
        {terms?.affiliation_reward_bottom_text ? (
          <Text style={styles.small}>{`* ${terms.affiliation_reward_bottom_text}`}</Text>
        ) : null}
      </View>
      <AffiliateNote text={terms?.tnc} />
    </>
  );
}

/** The settings header: the chat's name, its link and the creator's dashboards. */
export function Band({ facts }: { facts: Facts }) {
  const { role, record, data } = facts;
  const name = data?.name || record.c_n;
  const subtitle = subtitleOf(facts);
  return (
    <View style={styles.band}>
      <View style={styles.identity}>
        <Picture uri={data?.image || record.c_pic} name={name} />
        <View style={styles.names}>
          <NameWithBadge name={name} verified={role.isMember && data?.verified} style={styles.name} />
          {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
        </View>
      </View>
      <LinkCard facts={facts} name={name} />
      {dashboardsOf(facts).map(({ leadsTo, ...button }) => (
        <ActionButton key={button.label} {...button} background={palette.pureWhite} onPress={() => follow(leadsTo)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { gap: 12, padding: 16, backgroundColor: tint },
  identity: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  ring: { padding: 2, borderRadius: 27, backgroundColor: palette.pureWhite },
  names: { flex: 1, gap: 2 },
  name: { fontSize: 20 },
  subtitle: { fontSize: 14, lineHeight: 20, color: palette.grayLight },
  card: { gap: 12, padding: 12, borderRadius: 12, backgroundColor: palette.pureWhite },
  link: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: palette.textBlack },
  reward: { ...fontStyles.CircularStdBold, fontSize: 20, lineHeight: 26, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 8 },
  small: { fontSize: 12, lineHeight: 16, textAlign: 'center', color: palette.grayLight },
});

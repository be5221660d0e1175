import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { ActionButton } from './ActionButton';
import { copyOfferingLink, type Linked, rewardText, shareOfferingLink, type ShareWords } from './links';
import { SectionHeading } from './Section';

const chatWords = { title: 'Join channel on Zove!', message: 'Use the link to share affiliate : \n' };

/** The terms of an affiliate programme. */
export const AffiliateNote = ({ text }: { text: string | undefined }) =>
  text ? (
    <Text style={styles.terms}>
      <Text style={styles.note}>Note:</Text> {text}
    </Text>
  ) : null;

type Props = { record: Linked; words?: ShareWords; rewardSign?: string };

/** Shows the reward for sharing the link. */
export function AffiliateShare({ record, words = chatWords, rewardSign }: Props) {
  const texts = record.affiliateData?.affliateText;
  const look = { color: palette.purpleGradient1, background: palette.pureWhite };
  return (
    <View style={styles.block}>
      <SectionHeading icon="pricetag" title="Share and Earn" />
      <LinearGradient
        colors={[palette.purpleGradient1, palette.purpleGradient2]}
        end={{ x: 1, y: 1 }}
        style={styles.card}
      >
        <View style={styles.row}>
          <View style={styles.texts}>
            <Text style={styles.lead}>Share your link and</Text>
            {record.affiliateData?.affiliation_reward_value !== undefined && (
              <Text style={styles.reward}>{rewardText(record.affiliateData, rewardSign)}</Text>
            )}
          </View>
          <Ionicons name="gift" size={48} color={palette.lightGold} />
        </View>
        <View style={styles.row}>
          <ActionButton icon="copy" label="COPY" {...look} onPress={() => void copyOfferingLink(record)} />
          <ActionButton
            icon="share-social"
            label="SHARE"
            {...look}
            onPress={() => void shareOfferingLink(record, words)}
          />
        </View>
        {texts?.affiliation_reward_bottom_text ? (
          <Text style={styles.small}>{`*${texts.affiliation_reward_bottom_text}`}</Text>
        ) : null}
      </LinearGradient>
      <AffiliateNote text={texts?.tnc} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  card: { gap: 12, padding: 16, borderRadius: 12 },
  texts: { flex: 1 },
  lead: { fontSize: 14, lineHeight: 20, color: palette.pureWhite },
  reward: { ...fontStyles.CircularStdBold, fontSize: 22, lineHeight: 28, color: palette.pureWhite },
  small: { fontSize: 12, lineHeight: 16, color: palette.pureWhite },
  terms: { fontSize: 13, lineHeight: 18, color: palette.grayLight },
  note: { ...fontStyles.CircularStdMedium, color: themeColors.primary_color },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Touchable } from '@/components/buttons/Touchable';
import type { IconName } from '@/components/icons';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { FoldedDescription } from '@/features/selling/FoldedDescription';
import { SectionHeading } from '@/features/selling/Section';
import { groupIndian } from '@/lib/format/numbers';
import { withCount } from '@/lib/format/words';
import { navigate } from '@/navigation/rootNavigation';

import { idOf, isOnSale } from '../course/courseRules';
import { DashboardButtons } from '../course/DashboardButtons';
import { CertificatePicture } from '../course/pictures';
import { Poster } from '../course/Poster';
import { isProspect, schemeOf } from '../payment/instalments';
import type { Cohort } from './cohortRules';
import { Fact } from './parts';

function Intro({ cohort }: { cohort: Cohort }) {
  const { imageUrl, thumbnail, url, type, duration } = cohort.introUrl ?? {};
  if (!imageUrl && !thumbnail && !url) return null;
  const isPlayable = type === 'intro_video' && !!url;
  const poster = <Poster picture={imageUrl || thumbnail} mark={isPlayable ? 'play' : undefined} />;
  if (!isPlayable) return <View style={styles.intro}>{poster}</View>;
  return (
    <Touchable
      label="Play intro"
      onPress={() => navigate('VideoPlayerScreen', { videos: [{ duration, videoUrl: url }], type: 'video' })}
      style={styles.intro}
    >
      {poster}
    </Touchable>
  );
}

const InstalmentOffer = ({ onPress }: { onPress: () => void }) => (
  <Touchable label="Pay in Instalment" onPress={onPress} style={[styles.card, styles.row]}>
    <Ionicons name="calendar" size={32} color={palette.blue} />
    <View style={styles.fill}>
      <Text style={textStyles.label}>Pay in Instalment</Text>
      <Text style={textStyles.note}>Running tight on budget? Pay amount in instalments</Text>
    </View>
    <Ionicons name="chevron-forward" size={20} color={palette.grayLight} />
  </Touchable>
);

const EarningsRow = ({ icon, label, value }: { icon: IconName; label: string; value: string }) => (
  <View style={styles.row}>
    <Ionicons aria-hidden name={icon} size={20} color={palette.grayLight} />
    <Text style={[textStyles.note, styles.fill]}>{label}</Text>
    <Text style={textStyles.label}>{value}</Text>
  </View>
);

function Earnings({ cohort }: { cohort: Cohort }) {
  const { totalEarnings = 0, totalCoursesSoldFromZove: sold = 0 } = cohort.c_earnings ?? {};
  return (
    <View style={styles.group}>
      <SectionHeading title="Earnings" />
      <EarningsRow icon="wallet-outline" label="Total Earnings" value={`₹${groupIndian(totalEarnings, 2)}`} />
      <EarningsRow
        icon="people-outline"
        label="Number of users who purchased this course"
        value={groupIndian(sold, 2)}
      />
      <DashboardButtons id={idOf(cohort)} price={cohort.price} isCohort />
    </View>
  );
}

function About({ cohort }: { cohort: Cohort }) {
  const editPage = `${cohort.c_url_prefix ?? ''}edit/${cohort.c_url_identifier}`;
  return (
    <View style={styles.group}>
      <SectionHeading title="About this course" />
      {cohort.isOwner && (
        <Text style={textStyles.caption}>
          {'Note: This is the user view for this course. To edit, please visit '}
          <Text role="link" onPress={() => void openLinkOrWarn(`https://${editPage}`)} style={styles.link}>
            {editPage}
          </Text>
          {' on desktop'}
        </Text>
      )}
      <FoldedDescription text={cohort.description ?? ''} />
    </View>
  );
}

const Certificate = ({ url }: { url: string }) => (
  <View style={[styles.card, styles.group]}>
    <View style={styles.row}>
      <CertificatePicture size={60} />
      <Text style={[textStyles.label, styles.fill]}>Congratulations on getting your certificate!</Text>
    </View>
    <Button icon="download-outline" label="Download Certificate" onPress={() => void openLinkOrWarn(url)} />
  </View>
);

type Props = { cohort: Cohort; onInstalments: () => void; /** The coupon section. */ children: ReactNode };

/** Everything above the first module. */
export function CohortHead({ cohort, onInstalments, children }: Props) {
  const { purchasedFlag, purchased_on, total_lessons = 0, language, certificate_url } = cohort;
  return (
    <View style={styles.head}>
      {!purchasedFlag && <Intro cohort={cohort} />}
      <View style={styles.body}>
        <View style={styles.headline}>
          <Text role="heading" style={textStyles.title}>
            {cohort.title}
          </Text>
          {total_lessons > 0 && (
            <View style={styles.facts}>
              <Fact icon="albums-outline" text={withCount(total_lessons, 'lesson')} />
              {language ? <Fact icon="language-outline" text={language} /> : null}
            </View>
          )}
        </View>
        {!purchasedFlag && (
          <>
            {isOnSale(cohort) && cohort.is_installment_enabled && schemeOf(cohort) && !purchased_on && (
              <InstalmentOffer onPress={onInstalments} />
            )}
            {cohort.isOwner && cohort.c_status !== 'Rejected' && <Earnings cohort={cohort} />}
            {isOnSale(cohort) && isProspect(cohort) && children}
            <About cohort={cohort} />
          </>
        )}
        {purchasedFlag && certificate_url ? <Certificate url={certificate_url} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { marginBottom: 4, backgroundColor: palette.pureWhite },
  intro: { width: '100%', aspectRatio: 16 / 9 },
  body: { gap: 24, padding: 16 },
  headline: { gap: 8 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  group: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  card: { padding: 16, borderWidth: 1, borderRadius: 12, borderColor: palette.inputBorder },
  link: { color: palette.blue, textDecorationLine: 'underline' },
});

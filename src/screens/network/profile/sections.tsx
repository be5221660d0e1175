import type { ReactNode } from 'react';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import type { MemberProfile } from '@/api/community/profile';
import { Chip, ChipRow } from '@/components/buttons/Chip';
import { IconButton } from '@/components/buttons/IconButton';
import { Image } from '@/components/pictures/Image';
import { Pulse, RoundShape, Shape } from '@/components/query/Skeleton';
import { useIsNarrow } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { SocialLinks } from '@/features/people/SocialLinks';
import { formatTime } from '@/lib/format/time';
import { fullName } from '@/lib/format/words';

import { MessageButton } from '../people/MessageButton';
import { WavingHand } from '../people/WavingHand';
import { ownPictureOf, PersonPicture } from '../PersonPicture';
import { SectionBar } from '../SectionBar';
import { shownLinks } from './rules';

const usePictureSize = () => (useIsNarrow() ? 88 : 120);

type CardProps = { profile: MemberProfile; onMessage: () => void; onWave: () => void };

export function ProfileCard({ profile, onMessage, onWave }: CardProps) {
  const { first_name, user_name, address, score, coin_details: coin, can_edit: isOwn } = profile;
  const name = fullName(profile);
  const size = usePictureSize();
  const whereabouts = [user_name && `@${user_name}`, address?.location].filter(Boolean).join(' · ');
  return (
    <View style={[styles.box, styles.card]}>
      <View style={styles.top}>
        {!!(ownPictureOf(profile) || first_name) && (
          <PersonPicture person={profile} size={size} fontSize={(size * 70) / 120} />
        )}
        <View style={styles.lines}>
          <View style={styles.line}>
            <PlainText role="heading" numberOfLines={1} style={styles.name}>
              {name}
            </PlainText>
            {!isOwn && (
              <IconButton icon={<WavingHand />} label={`Wave to ${name}`} onPress={onWave} style={styles.wave} />
            )}
          </View>
          {!!whereabouts && (
            <PlainText numberOfLines={1} style={textStyles.note}>
              {whereabouts}
            </PlainText>
          )}
          {score !== undefined && (
            <View style={styles.line}>
              {!!coin?.image && <Image source={coin.image} style={styles.coin} />}
              <PlainText style={textStyles.note}>{`${score} ${coin?.name ?? ''}`}</PlainText>
            </View>
          )}
        </View>
      </View>
      {!isOwn && <MessageButton name={name} onPress={onMessage} />}
    </View>
  );
}

const Fact = ({ label, children }: { label: string; children?: ReactNode }) => (
  <View style={styles.fact}>
    <Text style={textStyles.note}>{label}</Text>
    <View style={styles.value}>
      {typeof children === 'string' ? <PlainText style={styles.valueText}>{children}</PlainText> : children}
    </View>
  </View>
);

const Rule = () => <View style={styles.rule} />;

export function Details({ profile }: { profile: MemberProfile }) {
  const { description, designation, company, social_links, created_at, interests } = profile;
  return (
    <>
      {!!description && (
        <>
          <SectionBar title="Bio:" />
          <View style={styles.box}>
            <PlainText style={styles.bio}>{description}</PlainText>
          </View>
        </>
      )}
      <SectionBar title="Basics:" />
      <View style={styles.box}>
        <Fact label="Work:">{designation}</Fact>
        <Rule />
        <Fact label="Current Company:">{company}</Fact>
        <Rule />
        <Fact label="Socials:">
          <SocialLinks links={shownLinks(social_links)} size={20} color={palette.black} />
        </Fact>
      </View>
      <SectionBar title="Other Information:" />
      <View style={styles.box}>
        <Fact label="Date of joining:">{formatTime(created_at, 'DD/MM/YYYY')}</Fact>
      </View>
      {Array.isArray(interests) && interests.length > 0 && (
        <>
          <SectionBar title="Interests:" />
          <ChipRow style={styles.chips}>
            {interests.map((interest, index) => (
              <Chip key={index} label={interest} style={styles.chip} />
            ))}
          </ChipRow>
        </>
      )}
    </>
  );
}

export const ProfileSkeleton = () => (
  <View role="progressbar" aria-label="Loading">
    <Pulse style={[styles.box, styles.card, styles.top]}>
      <RoundShape size={usePictureSize()} />
      <View style={styles.shapes}>
        <Shape width="80%" height={18} />
        <Shape />
        <Shape width="50%" />
      </View>
    </Pulse>
    {[0, 1].map((box) => (
      <Pulse key={box} style={[styles.box, styles.card]}>
        <Shape width="90%" />
        <Shape width="70%" />
        <Shape width="80%" />
      </Pulse>
    ))}
  </View>
);

const styles = StyleSheet.create({
  box: { marginHorizontal: 16, paddingHorizontal: 16, borderRadius: 12, backgroundColor: palette.pureWhite },
  card: { gap: 16, marginTop: 16, paddingVertical: 16 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  lines: { flex: 1, gap: 4 },
  shapes: { flex: 1, gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...textStyles.heading, flexShrink: 1 },
  wave: { marginVertical: -10, marginLeft: -10, marginRight: -14 },
  coin: { width: 15, height: 15 },
  bio: { ...textStyles.body, fontSize: 15, paddingVertical: 12 },
  fact: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12 },
  value: { flex: 1, alignItems: 'flex-end' },
  valueText: { ...textStyles.label, fontSize: 14, lineHeight: 20, paddingVertical: 8, textAlign: 'right' },
  rule: { height: StyleSheet.hairlineWidth, backgroundColor: palette.seperator },
  chips: { marginHorizontal: 16 },
  chip: { backgroundColor: palette.pureWhite },
});

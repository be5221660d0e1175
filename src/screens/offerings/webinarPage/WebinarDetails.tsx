import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';

import type { WebinarRecord } from '@/api/account/webinars';
import { Avatar } from '@/components/avatars/Avatar';
import { Touchable } from '@/components/buttons/Touchable';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Image } from '@/components/pictures/Image';
import { PlayMark } from '@/components/player/PlayMark';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { FoldedDescription } from '@/features/selling/FoldedDescription';
import { copyLink, shareUrl } from '@/features/selling/links';
import { Section } from '@/features/selling/Section';
import { fullName } from '@/lib/format/words';
import { navigate } from '@/navigation/rootNavigation';

import { LinkBox, LinkRow } from '../LinkBox';
import { ContactLink, Notice, RequestNotice } from '../Notice';
import { dateLine, previewVideos, type Webinar } from './webinarRules';

type Props = { record: WebinarRecord };

function Cover({ record }: Props) {
  const videos = previewVideos(record);
  const picture = record.pic ? <Image source={record.pic} style={StyleSheet.absoluteFill} /> : null;
  if (!videos.length) return picture && <View style={styles.cover}>{picture}</View>;
  return (
    <Touchable label="Play preview" onPress={() => navigate('VideoPlayerScreen', { videos })} style={styles.cover}>
      {picture}
      <PlayMark />
    </Touchable>
  );
}

export function Headline({ webinar: { record, creator = {} } }: { webinar: Webinar }) {
  const name = fullName({ first_name: creator.f_n, last_name: creator.l_n });
  const date = dateLine(record);
  return (
    <>
      <Cover record={record} />
      <Section>
        <Text role="heading" style={textStyles.title}>
          {record.title}
        </Text>
        {name ? (
          <View style={styles.row}>
            <Avatar uri={creator.p_pic} name={name} size={32} />
            <Text style={styles.line}>{name}</Text>
          </View>
        ) : null}
        {date && (
          <View style={styles.row}>
            <Ionicons aria-hidden name="calendar" size={20} color={themeColors.primary_color} style={styles.icon} />
            <Text style={styles.line}>{date}</Text>
          </View>
        )}
        {record.isOwner && <RequestNotice record={record} noun="webinar" />}
      </Section>
    </>
  );
}

const linkWords = { title: 'Webinar link : ', message: 'Webinar link : \n\n' };

export const JoiningLink = ({ link }: { link: string | undefined }) => (
  <Section icon="videocam" title="Your joining link">
    {link ? (
      <LinkBox>
        <LinkRow
          link={link}
          hasOpenButton
          onOpen={() => void openLinkOrWarn(link)}
          onShare={() => void shareUrl(link, linkWords)}
          onCopy={() => void copyLink(link)}
        />
        <ContactLink />
      </LinkBox>
    ) : (
      <Notice text="Your link will appear here once it is ready." />
    )}
  </Section>
);

export const About = ({ record: { description, perks = [] } }: Props) => (
  <>
    {description ? (
      <Section icon="information-circle" title="About Webinar">
        <FoldedDescription text={description} />
      </Section>
    ) : null}
    {perks.some(Boolean) && (
      <Section icon="gift" title="Perks">
        {perks.filter(Boolean).map((perk, index) => (
          <View key={index} style={[styles.row, styles.perk]}>
            <Ionicons aria-hidden name="checkmark-circle" size={20} color={themeColors.primary_color} />
            <Text style={styles.line}>{perk}</Text>
          </View>
        ))}
      </Section>
    )}
  </>
);

const styles = StyleSheet.create({
  cover: { aspectRatio: 16 / 9, backgroundColor: palette.blackVar },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 32, textAlign: 'center' },
  line: { ...textStyles.body, flex: 1, fontSize: 15 },
  perk: { padding: 12, borderRadius: 12, backgroundColor: `${themeColors.primary_color}14` },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { CourseRecord } from '@/api/account/courses';
import { Touchable } from '@/components/buttons/Touchable';
import type { IconName } from '@/components/icons';
import { Image } from '@/components/pictures/Image';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { pluginsDefault } from '@/config/plugins';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { Section } from '@/features/selling/Section';
import { StatusBadge } from '@/features/selling/StatusBadge';
import { capitalize } from '@/lib/format/words';
import { navigate } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

import { counted, longDuration, statusOf, validTill } from './courseRules';
import { introPlaylist } from './playlists';
import { Poster } from './Poster';

type Props = { course: CourseRecord };

export function Intro({ course, imageSrc }: Props & { imageSrc?: string }) {
  const { introUrl: intro = {}, isOwner } = course;
  const playlist = introPlaylist(course);
  const isTrailer = intro.type === 'intro_video';
  const isProcessing = isOwner && (!course.is_course_ready_to_sell || intro.is_editable === false);
  const poster = (
    <Poster
      picture={imageSrc || intro.imageUrl}
      isVeiled
      {...(isTrailer && { mark: isProcessing ? 'processing' : 'play', duration: intro.duration })}
    />
  );
  if (!playlist) return <View style={styles.intro}>{poster}</View>;
  return (
    <Touchable label="Play intro" onPress={() => navigate('VideoPlayerScreen', playlist)} style={styles.intro}>
      {poster}
    </Touchable>
  );
}

const Fact = ({ icon, text }: { icon: IconName; text: string | undefined }) =>
  text ? (
    <View style={styles.fact}>
      <Ionicons aria-hidden name={icon} size={16} color={themeColors.primary_color} />
      <Text style={textStyles.note}>{text}</Text>
    </View>
  ) : null;

export const Headline = ({ course, title }: Props & { title: string | undefined }) => (
  <Section>
    <Text role="heading" style={textStyles.title}>
      {title}
    </Text>
    <View style={styles.facts}>
      <Fact icon="language" text={course.language && capitalize(course.language)} />
      <Fact icon="albums-outline" text={counted(course.total_lessons, 'Lesson')} />
      <Fact icon="time-outline" text={course.duration ? longDuration(course.duration) : undefined} />
      <Fact icon="calendar-outline" text={validTill(course)} />
    </View>
  </Section>
);

export function SaleStatus({ course }: Props) {
  const { note, ...badge } = statusOf(course);
  return (
    <Section icon="cellular" title="Status" aside={<StatusBadge {...badge} />}>
      {note && <Text style={textStyles.note}>{note}</Text>}
    </Section>
  );
}

export function CalculatorRow() {
  const plugins = useAppSelector((state) => state.community.app_icons?.plugins);
  const icon = [...(plugins ?? []), ...pluginsDefault].find(({ text }) => text === 'Calculator')?.url;
  return (
    <Section>
      <Touchable label="Option Calculator" onPress={() => navigate('PoSCalculator')} style={styles.calculator}>
        {icon ? (
          <Image source={icon} style={styles.icon} />
        ) : (
          <Ionicons name="calculator" size={32} color={themeColors.primary_color} />
        )}
        <Text style={styles.label}>Option Calculator</Text>
        <Ionicons name="chevron-forward" size={20} color={palette.hint} />
      </Touchable>
    </Section>
  );
}

const styles = StyleSheet.create({
  intro: { aspectRatio: 16 / 9 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 8 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  calculator: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 40, height: 40, borderRadius: 8 },
  label: { ...textStyles.label, flex: 1 },
});

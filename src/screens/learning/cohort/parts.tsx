import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import type { IconName } from '@/components/icons';
import { Image } from '@/components/pictures/Image';
import { ProgressBar } from '@/components/ProgressBar';
import { QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { clamp } from '@/lib/clamp';
import { buildSettings } from '@/platform/buildValues';

const PICTURES = {
  percentCoupon: 'pricetags',
  flatCoupon: 'cash',
  buffer: 'hourglass',
  noResources: 'folder-open-outline',
  noComments: 'chatbubbles-outline',
  liked: 'thumbs-up',
  unliked: 'thumbs-up-outline',
  comment: 'chatbubble-outline',
  send: 'send',
} satisfies Record<string, IconName>;

type PictureProps = {
  name: keyof typeof PICTURES;
  size: number;
  color: string;
  /** On a tinted disc. */ isRound?: boolean;
};

/** A built-in picture, or the build's replacement for it. */
export function CohortPicture({ name, size, color, isRound = false }: PictureProps) {
  const box = { width: size, height: size };
  const pair = buildSettings.cohortPictureUrls?.split('|').find((entry) => entry.startsWith(`${name}=`));
  if (pair) return <Image source={pair.slice(name.length + 1)} contentFit="contain" style={box} />;
  return (
    <View aria-hidden style={[styles.centred, box, isRound && { borderRadius: size, backgroundColor: `${color}1A` }]}>
      <Ionicons name={PICTURES[name]} size={isRound ? size / 2 : size} color={color} />
    </View>
  );
}

/** Both in seconds. */
export function ProgressTrack({ position = 0, duration = 0 }: { position?: number; duration?: number }) {
  const percent = duration > 0 ? clamp(Math.round((100 * position) / duration), 0, 100) : 0;
  return <ProgressBar isSquare label="Played" percent={percent} trackColor={palette.seperator} />;
}

export const Fact = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.fact}>
    <Ionicons aria-hidden name={icon} size={16} color={palette.grayLight} style={styles.factIcon} />
    <Text style={styles.factText}>{text}</Text>
  </View>
);

/** The screen while there is no cohort to show: loading, or the error with "Try again". */
export const PendingCohort = ({
  query,
}: {
  query: { error: unknown; isFetching: boolean; refetch: () => unknown };
}) => (
  <View style={styles.fill}>
    <ScreenHeader />
    <QueryView query={{ ...query, data: undefined }}>{() => null}</QueryView>
  </View>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  fact: { flexDirection: 'row', gap: 6, flexShrink: 1 },
  factIcon: { marginTop: 2 },
  factText: { ...textStyles.note, flexShrink: 1, minWidth: 0 },
});

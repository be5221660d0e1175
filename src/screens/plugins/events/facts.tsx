import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import type { CommunityEventRecord } from '@/api/community/events';
import { Touchable } from '@/components/buttons/Touchable';
import type { IconName } from '@/components/icons';
import { openTypedLink } from '@/components/messages/openTypedLink';
import { Image } from '@/components/pictures/Image';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

export const COVER_HEIGHT = 180;

export const Cover = ({ event }: { event: CommunityEventRecord }) => (
  <Image source={event.cover_image} contentFit="cover" transition={150} style={styles.cover} />
);

type FactProps = { icon: IconName; text: string; isCompact?: boolean; isLink?: boolean };

/** An icon and a text. On a list card it is compact: smaller, and on one line. */
export const Fact = ({ icon, text, isCompact, isLink }: FactProps) => (
  <View style={styles.fact}>
    <Ionicons aria-hidden name={icon} size={isCompact ? 16 : 20} color={themeColors.primary_color} />
    <PlainText
      numberOfLines={isCompact ? 1 : undefined}
      style={[isCompact ? textStyles.note : textStyles.body, styles.text, isLink && styles.link]}
    >
      {text}
    </PlainText>
  </View>
);

/** The event's place, which opens its map link. */
export const Place = ({ event, isCompact }: { event: CommunityEventRecord; isCompact?: boolean }) => (
  <Touchable
    role="link"
    label={`Map of ${event.location}`}
    onPress={() => void openTypedLink(event.location_url, 'Something wrong with the location URL')}
    style={styles.place}
  >
    <Fact isLink icon="location-outline" text={event.location} isCompact={isCompact} />
  </Touchable>
);

const styles = StyleSheet.create({
  cover: { height: COVER_HEIGHT, backgroundColor: palette.grayVar3 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1 },
  link: { textDecorationLine: 'underline' },
  place: { justifyContent: 'center', paddingVertical: 8 },
});

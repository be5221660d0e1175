import { StyleSheet, View } from 'react-native';

import type { TraderDetails } from '@/api/account/brokers';
import { Touchable } from '@/components/buttons/Touchable';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Image } from '@/components/pictures/Image';
import { PlayMark } from '@/components/player/PlayMark';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';

/** A video and partner links for opening a brokerage account. */
export const OpenAccount = ({ video_details: video, link_account_options: partners }: TraderDetails) => (
  <>
    <Text role="heading" style={styles.title}>
      Open an account
    </Text>
    {video && (
      <Touchable
        label={`Play ${video.title ?? 'video'}`}
        onPress={() => navigate('VideoPlayerScreen', { videos: [{ videoUrl: video.src, title: video.title }] })}
        style={styles.video}
      >
        <Image source={video.poster} style={styles.poster} />
        <PlayMark />
      </Touchable>
    )}
    <View style={styles.tiles}>
      {partners?.map(({ label, icon, url }, index) => (
        <Touchable
          key={index}
          role="link"
          label={label}
          onPress={() => url && void openLinkOrWarn(url)}
          style={styles.tile}
        >
          <Image source={icon} style={styles.icon} />
          <Text numberOfLines={2} style={styles.caption}>
            {label}
          </Text>
        </Touchable>
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({
  title: { ...textStyles.heading, textAlign: 'center' },
  video: { aspectRatio: 16 / 9, overflow: 'hidden', borderRadius: 12, backgroundColor: palette.black },
  poster: { flex: 1, opacity: 0.65 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  tile: {
    width: 88,
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 4,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.seperator,
  },
  icon: { width: 40, height: 40, borderRadius: 8 },
  caption: { ...textStyles.caption, textAlign: 'center', color: palette.textBlack },
});

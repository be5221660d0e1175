import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Image } from '@/components/pictures/Image';
import { UploadOverlay } from '@/components/pictures/UploadOverlay';
import type { CommunityPicture } from '@/components/pictures/usePicture';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

const CameraButton = ({ label, onPress, style }: { label: string; onPress: () => void; style: ViewStyle }) => (
  <IconButton
    label={label}
    onPress={onPress}
    style={style}
    icon={
      <View style={styles.camera}>
        <Ionicons name="camera" size={18} color={palette.textBlack} />
      </View>
    }
  />
);

type Props = { cover: CommunityPicture; picture: CommunityPicture; onView: (uri: string) => void };

/** The cover, with the profile picture overlapping its lower edge. */
export function Pictures({ cover, picture, onView }: Props) {
  const { shown: coverUri } = cover;
  const { shown: pictureUri } = picture;
  return (
    <View style={styles.pictures}>
      <View style={styles.cover}>
        {coverUri ? (
          <Touchable label="View cover photo" onPress={() => onView(coverUri)} style={styles.fill}>
            <Image source={coverUri} style={styles.fill} />
          </Touchable>
        ) : (
          <Touchable label="Add a cover photo" onPress={cover.pick} style={styles.centred}>
            <Ionicons name="add-circle" size={40} color={palette.pureWhite} />
            <Text style={styles.prompt}>Add a cover photo</Text>
          </Touchable>
        )}
        <UploadOverlay name="cover photo" upload={cover} />
        <CameraButton label="Change cover photo" onPress={cover.pick} style={styles.onCover} />
      </View>
      <View style={styles.place}>
        <View style={styles.picture}>
          {pictureUri ? (
            <Touchable label="View profile picture" onPress={() => onView(pictureUri)} style={styles.fill}>
              <Image source={pictureUri} style={styles.fill} />
            </Touchable>
          ) : (
            <View aria-hidden style={styles.centred}>
              <Ionicons name="people" size={36} color={palette.gray} />
            </View>
          )}
          <UploadOverlay name="profile picture" upload={picture} />
        </View>
        <CameraButton label="Change profile picture" onPress={picture.pick} style={styles.onPicture} />
      </View>
    </View>
  );
}

const PICTURE = 90;
/** Room around the picture for its button: Android ignores presses outside a view's parent. */
const ROOM = 16;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
  pictures: { margin: -16 },
  cover: { height: 210, backgroundColor: themeColors.secondary_color },
  prompt: { ...textStyles.label, color: palette.pureWhite },
  place: { alignSelf: 'center', marginTop: -PICTURE / 2, paddingHorizontal: ROOM, paddingBottom: ROOM },
  picture: {
    width: PICTURE,
    height: PICTURE,
    overflow: 'hidden',
    borderWidth: 3,
    borderRadius: 16,
    borderColor: palette.pureWhite,
    backgroundColor: palette.itemSep,
  },
  camera: {
    padding: 7,
    borderRadius: 16,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
  onCover: { position: 'absolute', right: 8, bottom: 8 },
  onPicture: { position: 'absolute', right: 0, bottom: 0 },
});

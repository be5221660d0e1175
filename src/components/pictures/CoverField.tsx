import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';

import { AddBox } from '../buttons/AddBox';
import { RemoveButton } from '../buttons/RemoveButton';
import { Touchable } from '../buttons/Touchable';
import { Image } from './Image';
import { UploadOverlay } from './UploadOverlay';
import type { CommunityPicture } from './usePicture';

type Props = {
  picture: CommunityPicture;
  /** In lower case; it completes "Upload …", "Change …" and "Remove …". */
  name?: string;
  /** Replaces "Upload …". */
  prompt?: string;
  aspectRatio?: number;
};

/** A form's wide image. Its state comes from `usePicture`. */
export function CoverField({ picture, name = 'cover image', prompt = `Upload ${name}`, aspectRatio = 16 / 9 }: Props) {
  if (!picture.shown && !picture.isUploading) {
    return <AddBox icon="camera-outline" label={prompt} onPress={picture.pick} style={{ aspectRatio }} />;
  }
  return (
    <View style={[styles.frame, { aspectRatio }]}>
      <Touchable label={`Change ${name}`} onPress={picture.pick} style={styles.fill}>
        <Image source={picture.shown} contentFit="cover" style={styles.fill} />
      </Touchable>
      <UploadOverlay name={name} upload={picture} />
      <RemoveButton label={`Remove ${name}`} color={palette.labelBg} onPress={picture.remove} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: { overflow: 'hidden', borderRadius: 12, backgroundColor: palette.itemSep },
});

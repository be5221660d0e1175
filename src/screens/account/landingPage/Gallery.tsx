import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { RemoveButton } from '@/components/buttons/RemoveButton';
import { FormGroup } from '@/components/forms/FormGroup';
import { Image } from '@/components/pictures/Image';
import ImageViewer from '@/components/pictures/ImageViewer';
import { PictureField } from '@/components/pictures/PictureField';
import { palette } from '@/config/palette';

import type { Form } from './form';
import { withEntry } from './sections';

type Pictures = Form['user_gallery'];
type Props = {
  list: Pictures;
  onChange: (change: (list: Pictures) => Pictures) => void;
  pickPicture: (use: (address: string) => void) => void;
};

const MOST_PICTURES = 9;

export function Gallery({ list, onChange, pickPicture }: Props) {
  const [opened, setOpened] = useState<number>();
  const add = (uri: string) => onChange((pictures) => withEntry(pictures, { uri, imgid: pictures.length }));

  return (
    <FormGroup title="Gallery">
      <View style={styles.box}>
        <View style={styles.tiles}>
          {list.map(({ key, entry }, index) => (
            <View key={key} style={styles.tile}>
              <Pressable
                accessibilityRole="button"
                accessibilityLabel={`Picture ${index + 1}`}
                onPress={() => setOpened(index)}
                style={({ pressed }) => [styles.fill, pressed && styles.pressed]}
              >
                <Image source={entry.uri} contentFit="cover" transition={150} style={styles.fill} />
              </Pressable>
              <RemoveButton
                label={`Remove picture ${index + 1}`}
                color={palette.grayLight}
                onPress={() => onChange((pictures) => pictures.filter((picture) => picture.key !== key))}
              />
            </View>
          ))}
          {list.length < MOST_PICTURES && (
            <PictureField label="Add a picture" onPress={() => pickPicture(add)} style={styles.tile} />
          )}
        </View>
      </View>
      {opened !== undefined && (
        <ImageViewer
          pictures={list.map(({ entry }) => entry.uri)}
          start={opened}
          onClose={() => setOpened(undefined)}
        />
      )}
    </FormGroup>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    paddingVertical: 24,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
  },
  tiles: {
    width: 304,
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 24,
  },
  tile: { width: 140, height: 170, borderRadius: 8, overflow: 'hidden', backgroundColor: palette.grayLighter },
  fill: { flex: 1 },
  pressed: { opacity: 0.7 },
});

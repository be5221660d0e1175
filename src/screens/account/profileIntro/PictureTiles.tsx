import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { RemoveMark } from '@/components/buttons/RemoveButton';
import { Image } from '@/components/pictures/Image';
import { palette } from '@/config/palette';

import type { Picture } from './intro';
import { MARGIN } from './parts';

type Props = { pictures: Picture[]; onRemove: (picture: Picture) => void; onAdd: () => void };

/** Pressing a picture removes it; pressing the last tile adds one. */
export const PictureTiles = ({ pictures, onRemove, onAdd }: Props) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.list}
    contentContainerStyle={styles.tiles}
  >
    {pictures.map((picture, index) => (
      <Pressable
        key={picture.id}
        accessibilityRole="button"
        accessibilityLabel={`Remove picture ${index + 1}`}
        onPress={() => onRemove(picture)}
        style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
      >
        <Image source={picture.uri} contentFit="cover" transition={150} style={StyleSheet.absoluteFill} />
        <View style={styles.mark}>
          <RemoveMark />
        </View>
      </Pressable>
    ))}
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Add a picture"
      onPress={onAdd}
      style={({ pressed }) => [styles.tile, styles.add, pressed && styles.pressed]}
    >
      <Ionicons name="add" size={32} color={palette.grayLight} />
    </Pressable>
  </ScrollView>
);

const HEIGHT = 125;

const styles = StyleSheet.create({
  list: { marginHorizontal: -MARGIN },
  tiles: { gap: 8, paddingHorizontal: MARGIN },
  tile: {
    height: HEIGHT,
    width: HEIGHT * 0.75,
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: palette.grayVar3,
  },
  mark: { position: 'absolute', top: 8, right: 8 },
  add: { alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});

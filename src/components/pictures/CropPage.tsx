import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import type { Area, PickedFile } from '@/platform/types';

import { Button } from '../buttons/Button';
import { DialogButton } from '../dialogs/DialogButton';
import { useLayer } from '../overlays/layers';
import { Slider } from '../Slider';
import { Text } from '../text/Text';
import { areaIn, holdInFrame, MOST_ZOOM, shownSize, startPlace, zoomTo } from './cropping';
import { Image } from './Image';

type Props = { picture: PickedFile; isRound: boolean; answer: (area?: Area) => void };

const FRAME = 300;
const PERCENT = (MOST_ZOOM - 1) / 100;

/** The crop screen: the user pans and zooms the image behind a fixed frame. */
export default function CropPage({ picture, isRound, answer }: Props) {
  useLayer(true, () => answer());
  const [place, setPlace] = useState(() => startPlace(picture, FRAME));
  const finger = useRef({ x: 0, y: 0 });

  const hold = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    finger.current = { x: pageX, y: pageY };
  };
  const move = (event: GestureResponderEvent) => {
    const { x, y } = finger.current;
    const { pageX, pageY } = event.nativeEvent;
    setPlace((now) => holdInFrame(picture, FRAME, { ...now, x: now.x + pageX - x, y: now.y + pageY - y }));
    hold(event);
  };

  return (
    <View role="dialog" aria-label="Crop picture" style={styles.page}>
      <Text style={styles.hint}>Drag the picture into place</Text>
      <View
        testID="crop"
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={hold}
        onResponderMove={move}
        style={[styles.frame, isRound && styles.round]}
      >
        <Image
          source={picture.uri}
          pointerEvents="none"
          style={[styles.picture, { left: place.x, top: place.y }, shownSize(picture, FRAME, place.zoom)]}
        />
      </View>
      <Slider
        label="Zoom"
        maximumValue={100}
        value={(place.zoom - 1) / PERCENT}
        onValueChange={(percent) => setPlace((now) => zoomTo(picture, FRAME, now, 1 + percent * PERCENT))}
        minimumTrackTintColor={palette.pureWhite}
        maximumTrackTintColor={palette.gray}
        thumbTintColor={palette.pureWhite}
        style={styles.zoom}
      />
      <View style={styles.choices}>
        <Button label="Use picture" onPress={() => answer(areaIn(picture, FRAME, place))} />
        <DialogButton label="Cancel" color={palette.pureWhite} onPress={() => answer()} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 24,
    backgroundColor: palette.blackVar,
  },
  hint: { fontSize: 16, color: palette.pureWhite },
  frame: {
    width: FRAME,
    height: FRAME,
    overflow: 'hidden',
    cursor: 'pointer',
    borderRadius: 8,
    backgroundColor: palette.black,
    outlineWidth: 2,
    outlineStyle: 'solid',
    outlineColor: palette.pureWhite,
  },
  round: { borderRadius: FRAME / 2 },
  picture: { position: 'absolute' },
  zoom: { width: FRAME, height: 44 },
  choices: { width: FRAME, gap: 8 },
});

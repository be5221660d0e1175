import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Svg, { Path, Rect } from 'react-native-svg';

import { Button } from '@/components/buttons/Button';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

export const PAD_HEIGHT = 250;
const MAX_WIDTH = 600;

const point = ({ x, y }: { x: number; y: number }) => `${x.toFixed(1)} ${y.toFixed(1)}`;

/** `onApply` gets the drawing as a PNG in Base64, without a prefix. */
export function SignaturePad({ onApply }: { onApply: (base64: string) => void }) {
  const svg = useRef<Svg>(null);
  const [path, setPath] = useState('');
  const [width, setWidth] = useState(0);

  // Activates at once, so that a stroke doesn't scroll the form. The tiny first segment makes a tap draw a dot.
  const pen = Gesture.Pan()
    .minDistance(0)
    .maxPointers(1)
    .runOnJS(true)
    .onBegin((touch) => setPath((drawn) => `${drawn}M${point(touch)}l0.1 0`))
    .onUpdate((touch) => setPath((drawn) => drawn && `${drawn}L${point(touch)}`));

  const apply = () => svg.current?.toDataURL((png) => onApply(png.replace(/\s/g, '')), { width, height: PAD_HEIGHT });

  return (
    <>
      <View style={styles.frame}>
        <GestureDetector gesture={pen}>
          <View
            accessible
            role="img"
            aria-label="Signature pad"
            collapsable={false}
            onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}
            style={styles.pad}
          >
            <Svg ref={svg} width={width} height={PAD_HEIGHT} viewBox={`0 0 ${width} ${PAD_HEIGHT}`}>
              <Rect width={width} height={PAD_HEIGHT} fill={palette.pureWhite} />
              <Path
                d={path}
                fill="none"
                stroke={palette.black}
                strokeWidth={4}
                strokeLinecap="round"
                strokeLinejoin="round"
              />
            </Svg>
          </View>
        </GestureDetector>
      </View>
      <Text style={styles.caption}>Sign here</Text>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button white label="CLEAR" onPress={() => setPath('')} />
        </View>
        <View style={styles.button}>
          <Button label="APPLY" disabled={!path} onPress={apply} />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  frame: {
    maxWidth: MAX_WIDTH,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
  },
  pad: { height: PAD_HEIGHT },
  caption: { ...textStyles.note, marginTop: -8, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { flex: 1 },
});

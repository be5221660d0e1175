import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Keyboard, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { palette } from '@/config/palette';

import { Image } from './Image';

type Props = {
  label?: string;
  uri?: string | null;
  /** For profile pictures. Other images are shown uncropped on a tile. */
  isRound?: boolean;
  /** A small circle, for an offering's logo. */
  isLogo?: boolean;
  isBusy?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Shows an image; pressing it picks another. */
export const PictureField = (props: Props) => {
  const { label = 'Change the picture', uri, isLogo = false, isRound = isLogo, isBusy = false, onPress, style } = props;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ busy: isBusy }}
      disabled={isBusy}
      onPress={() => {
        Keyboard.dismiss();
        onPress();
      }}
      style={({ pressed }) => [
        styles.tile,
        isRound && styles.round,
        isLogo && styles.logo,
        style,
        pressed && styles.pressed,
      ]}
    >
      {isBusy ? (
        <ActivityIndicator accessibilityLabel="Loading" color={isLogo ? palette.pureWhite : palette.grayLight} />
      ) : (
        <>
          {uri ? (
            <Image
              source={uri}
              accessibilityLabel="Current picture"
              contentFit={isRound ? 'cover' : 'contain'}
              transition={150}
              style={[StyleSheet.absoluteFill, isRound && styles.photo]}
            />
          ) : (
            isRound &&
            !isLogo && <Ionicons aria-hidden name="person" size={88} color={palette.silver} style={styles.silhouette} />
          )}
          <View style={[styles.badge, isLogo && styles.logoBadge]}>
            <Ionicons name="camera" size={isLogo ? 16 : 22} color={palette.pureWhite} />
          </View>
        </>
      )}
    </Pressable>
  );
};

const SIZE = 100;

const styles = StyleSheet.create({
  tile: {
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: palette.grayLighter,
  },
  round: { width: SIZE, borderRadius: SIZE / 2, backgroundColor: palette.grayVar3 },
  logo: { width: 50, height: 50, backgroundColor: palette.slate },
  logoBadge: { padding: 4 },
  photo: { backgroundColor: palette.black },
  silhouette: { position: 'absolute', bottom: -10 },
  pressed: { opacity: 0.7 },
  badge: { padding: 8, borderRadius: 20, backgroundColor: 'rgba(0, 0, 0, 0.45)' },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { openWebLink } from '@/components/messages/openWebLink';
import { Image } from '@/components/pictures/Image';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { buildSettings } from '@/platform/buildValues';

const picture = buildSettings.cvPreviewImageUrl;

export const Cv = ({ address }: { address: string }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="Download CV"
    onPress={() => void openWebLink(address)}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View style={styles.tile}>
      {picture ? (
        <Image source={picture} transition={150} style={styles.picture} />
      ) : (
        <Ionicons name="document-text-outline" size={28} color={palette.grayLight} />
      )}
      <View style={styles.mark}>
        <Ionicons name="arrow-down" size={12} color={palette.pureWhite} />
      </View>
    </View>
    <View>
      <Text style={styles.action}>Download</Text>
      <Text style={styles.name}>CV</Text>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 16 },
  pressed: { opacity: 0.6 },
  tile: {
    width: 50,
    height: 50,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.grayVar3,
  },
  picture: { width: 50, height: 50, borderRadius: 8 },
  mark: {
    position: 'absolute',
    right: -6,
    bottom: -6,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.labelBg,
  },
  action: { ...fontStyles.CircularStdMedium, fontSize: 15, lineHeight: 20, color: palette.textBlack },
  name: { fontSize: 13, lineHeight: 18, color: palette.grayLight },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';

import { IconButton } from './IconButton';

/** The icon without the button, for when pressing the whole image removes it. */
export const RemoveMark = ({ color = palette.danger }: { color?: string }) => (
  <View style={[styles.disc, { backgroundColor: color }]}>
    <Ionicons name="close" size={16} color={palette.pureWhite} />
  </View>
);

type Props = { label: string; color?: string; onPress: () => void };

/** Positioned at the top right corner of the item it removes. */
export const RemoveButton = ({ label, color, onPress }: Props) => (
  <IconButton icon={<RemoveMark color={color} />} label={label} onPress={onPress} style={styles.corner} />
);

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 0, right: 0 },
  disc: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 13,
    borderColor: palette.pureWhite,
  },
});

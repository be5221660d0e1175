import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/Text';
import { palette } from '@/config/palette';

/** Around the page's content. */
export const MARGIN = 25;

export const Note = ({ children }: { children: string }) => <Text style={styles.note}>{children}</Text>;

/** At the top right of what a press takes away. */
export const RemoveMark = () => (
  <View style={styles.mark}>
    <Ionicons name="close" size={16} color={palette.pureWhite} />
  </View>
);

const styles = StyleSheet.create({
  note: { marginTop: 8, fontSize: 12, lineHeight: 18, color: palette.grayLight },
  mark: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: palette.danger,
  },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text } from 'react-native';

import { palette } from '@/config/palette';

import { HOLD, opensMenu } from './row';

type Props = {
  text: string;
  /** The background colour. */
  label?: string;
  openMenu?: () => void;
};

/** A system message. */
export const Notice = ({ text, label, openMenu }: Props) => (
  <Pressable
    accessible={!!openMenu}
    delayLongPress={HOLD}
    {...(openMenu && opensMenu(openMenu))}
    style={[styles.box, !!label && [styles.raised, { backgroundColor: label }]]}
  >
    {label ? (
      <Text style={styles.onLabel}>
        <Ionicons aria-hidden name="notifications" size={14} /> <Text>{text}</Text>
      </Text>
    ) : (
      <Text style={styles.grey}>{text}</Text>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  box: { alignSelf: 'center', maxWidth: '84%', marginVertical: 25, paddingHorizontal: 12, paddingVertical: 6 },
  raised: { borderRadius: 12, boxShadow: '0 1px 1px rgba(0, 0, 0, 0.12)' },
  onLabel: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: palette.black },
  grey: { fontSize: 15, lineHeight: 20, textAlign: 'center', color: palette.darkgray },
});

import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { Pressable, StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Touchable } from '@/components/buttons/Touchable';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

const LIGHT_RED = '#F27474';

type Props = { message?: string; onBack: () => void; onTryAgain?: () => void };

/** Covers the player. A tap anywhere but on "Try again" goes back. */
export const Unavailable = ({ message = 'Video unavailable', onBack, onTryAgain }: Props) => (
  <View style={styles.screen}>
    <Pressable accessible={false} tabIndex={-1} onPress={onBack} style={StyleSheet.absoluteFill} />
    <View pointerEvents="none" style={styles.centred}>
      <MaterialIcons name="error-outline" size={56} color={LIGHT_RED} />
      <Announced style={styles.message}>{message}</Announced>
    </View>
    <Touchable label="Click here to go back" onPress={onBack} style={styles.centred}>
      <Text style={styles.back}>Click here to go back</Text>
    </Touchable>
    {onTryAgain && (
      <View style={styles.again}>
        <Button white label="Try again" onPress={onTryAgain} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    backgroundColor: palette.black,
  },
  centred: { alignItems: 'center', justifyContent: 'center', gap: 12 },
  message: { ...textStyles.heading, color: LIGHT_RED, textAlign: 'center' },
  back: { ...textStyles.body, color: LIGHT_RED },
  again: { marginTop: 16, minWidth: 160 },
});

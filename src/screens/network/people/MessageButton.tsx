import { StyleSheet } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { Lock, useIsLocked } from '@/features/chats/paidFeature';

type Props = { name: string; disabled?: boolean; onPress: () => void };

export function MessageButton({ name, disabled, onPress }: Props) {
  const isLocked = useIsLocked('messages');
  const label = `${useWording()('Message')} ${name}${isLocked ? ', locked' : ''}`;
  return (
    <Touchable label={label} disabled={disabled} onPress={onPress} style={styles.button}>
      {isLocked && <Lock />}
      <Text style={styles.label}>Message</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 8,
    backgroundColor: themeColors.primary_color,
  },
  label: { ...textStyles.label, fontSize: 15, color: palette.pureWhite },
});

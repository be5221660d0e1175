import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';

/** As wide as its label, so that several fit on a line. `ChoiceRow` takes the whole line. */
export const RadioButton = ({ label, checked, onPress }: { label: string; checked: boolean; onPress: () => void }) => (
  <Touchable role="radio" label={label} aria-checked={checked} onPress={onPress} style={styles.radio}>
    <Ionicons
      name={checked ? 'radio-button-on' : 'radio-button-off'}
      size={22}
      color={checked ? themeColors.primary_color : palette.hint}
    />
    <Text style={textStyles.body}>{label}</Text>
  </Touchable>
);

const styles = StyleSheet.create({ radio: { flexDirection: 'row', alignItems: 'center', gap: 8 } });

import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';

type Props = {
  role?: 'radio' | 'checkbox';
  label: string;
  note?: string;
  checked: boolean;
  numberOfLines?: number;
  onPress: () => void;
};

const ICONS = { radio: ['radio-button-off', 'radio-button-on'], checkbox: ['square-outline', 'checkbox'] } as const;

/** A radio button or checkbox with its label. */
export const ChoiceRow = ({ role = 'radio', label, note, checked, numberOfLines, onPress }: Props) => (
  <Touchable
    role={role}
    label={label}
    accessibilityHint={note}
    aria-checked={checked}
    onPress={onPress}
    style={styles.row}
  >
    <Ionicons
      name={ICONS[role][checked ? 1 : 0]}
      size={22}
      color={checked ? themeColors.primary_color : palette.hint}
    />
    <View style={styles.texts}>
      <Text numberOfLines={numberOfLines} style={textStyles.body}>
        {label}
      </Text>
      {note ? <Text style={textStyles.note}>{note}</Text> : null}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 10 },
  texts: { flex: 1, gap: 2 },
});

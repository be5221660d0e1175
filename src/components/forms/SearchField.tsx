import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, type StyleProp, StyleSheet, type TextInputProps, View, type ViewStyle } from 'react-native';

import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { IconButton } from '../buttons/IconButton';
import { useWording } from '../text/wording';
import { PlainField } from './PlainField';

type Props = Omit<TextInputProps, 'style'> & {
  value: string;
  /** Called on every keystroke, and with "" by the clear button. Debounce requests in the caller. */
  onChangeText: (text: string) => void;
  /** Shows a spinner. */
  isSearching?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A search bar with a clear button. The placeholder is also its name for screen readers. */
export function SearchField({ placeholder = 'Search', isSearching = false, style, ...input }: Props) {
  const name = useWording()(placeholder);
  return (
    <View style={[styles.bar, style]}>
      <Ionicons aria-hidden name="search" size={20} color={palette.grayLight} />
      <PlainField
        placeholder={name}
        accessibilityLabel={name}
        placeholderTextColor={palette.hint}
        cursorColor={themeColors.primary_color}
        returnKeyType="search"
        autoCapitalize="none"
        autoCorrect={false}
        style={styles.input}
        {...input}
      />
      {isSearching && <ActivityIndicator accessibilityLabel="Searching" color={themeColors.primary_color} />}
      {input.value ? (
        <IconButton
          icon="close-circle"
          label="Clear"
          size={20}
          color={palette.grayVar2}
          onPress={() => input.onChangeText('')}
          style={styles.clear}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
    backgroundColor: palette.pureWhite,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 46,
    padding: 0,
    fontSize: 16,
    color: palette.textBlack,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  clear: { marginLeft: -8, marginRight: -12 },
});

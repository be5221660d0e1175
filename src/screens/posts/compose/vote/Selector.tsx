import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text } from 'react-native';

import { Sheet } from '@/components/overlays/Sheet';
import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';

import { SheetRow, SheetTitle, Tick } from '../sheetParts';
import { useSheet } from '../useSheet';

type Props<Id> = {
  /** The sheet's title, also used as the field's placeholder. */
  title: string;
  choices: { id: Id; label: string }[];
  chosen: Id | undefined;
  onChoose: (id: Id) => void;
  disabled?: boolean;
  /** Sheet height in percent. Fits the content by default. */
  height?: number;
};

/** A field whose value is chosen in a sheet. */
export function Selector<Id extends string | number>(props: Props<Id>) {
  const { choices, chosen, onChoose, disabled = false, height } = props;
  const title = useWording()(props.title);
  const sheet = useSheet();
  const value = choices.find(({ id }) => id === chosen)?.label;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={value ? `${title}: ${value}` : title}
        disabled={disabled}
        onPress={sheet.open}
        style={({ pressed }) => [styles.field, pressed && styles.pressed]}
      >
        <Text numberOfLines={2} style={[styles.value, disabled && styles.inactive]}>
          {value ?? title}
        </Text>
        {!disabled && <Ionicons name="chevron-down" size={20} color={palette.textBlack} />}
      </Pressable>
      <Sheet visible={sheet.visible} onClose={sheet.close} height={height}>
        <SheetTitle title={title} />
        {choices.map(({ id, label }) => (
          <SheetRow
            key={id}
            role="radio"
            label={label}
            checked={id === chosen}
            mark={id === chosen ? <Tick /> : <Ionicons name="ellipse-outline" size={22} color={palette.silver} />}
            onPress={() => {
              onChoose(id);
              sheet.close();
            }}
          />
        ))}
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
    backgroundColor: palette.pureWhite,
  },
  pressed: { opacity: 0.6 },
  value: { flex: 1, fontSize: 16, color: palette.textBlack },
  inactive: { color: palette.gray },
});

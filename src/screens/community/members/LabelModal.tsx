import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Touchable } from '@/components/buttons/Touchable';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { FormField } from '@/components/forms/FormField';
import { SheetTitle } from '@/components/overlays/SheetTitle';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useAppSelector } from '@/state/store';

/** Without a colour the first one is selected. */
export type LabelDraft = { text: string; color?: string };

type Props = {
  draft: LabelDraft;
  onChange: (changes: Partial<LabelDraft>) => void;
  onClose: () => void;
  onApply: (label: string, color: string) => void;
};

const TITLE = 'Add Profile Label';
const MAX_LENGTH = 30;
const DEFAULT_COLORS = ['#890828', '#210B9D', '#0B4A86', '#06643C', '#A4260E', '#65470A'];

export function LabelModal({ draft, onChange, onClose, onApply }: Props) {
  const own = useAppSelector(({ community }) => community.meta_data?.profile_label_colors);
  const colors = own?.length ? own : DEFAULT_COLORS;
  const chosen = draft.color ?? colors[0]!;
  // The dialog renders in a portal, one render behind. A controlled field would lose its caret there.
  const [initialText] = useState(draft.text);
  const { text } = draft;

  return (
    <DialogFrame visible label={TITLE} onClose={onClose} dim={0.1} hidesKeyboard style={styles.dialog}>
      <SheetTitle title={TITLE} onClose={onClose} />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroll} contentContainerStyle={styles.content}>
        <View>
          <Text style={textStyles.label}>Label Name</Text>
          <Text style={textStyles.note}>Maximum allowed characters: {MAX_LENGTH}</Text>
        </View>
        <FormField
          label="Add label"
          defaultValue={initialText}
          maxLength={MAX_LENGTH}
          onChangeText={(typed) => onChange({ text: typed })}
        />
        <Text style={styles.count}>
          ({text.length}/{MAX_LENGTH})
        </Text>

        <Text style={textStyles.label}>Select Label Color</Text>
        <View role="radiogroup" aria-label="Label color" style={styles.colors}>
          {colors.map((color, index) => (
            <Touchable
              key={index}
              role="radio"
              label={`Color ${index + 1}`}
              aria-checked={color === chosen}
              onPress={() => onChange({ color })}
              style={[styles.color, { backgroundColor: color }, color === chosen && styles.chosen]}
            >
              {color === chosen && <Ionicons name="checkmark" size={20} color={palette.pureWhite} />}
            </Touchable>
          ))}
        </View>

        <Text style={textStyles.label}>Label Preview</Text>
        <View style={styles.preview}>
          {!!text && <Text style={[styles.chip, { backgroundColor: chosen }]}>{text}</Text>}
        </View>
      </ScrollView>
      <View style={styles.buttons}>
        <View style={styles.fill}>
          <Button white label="Cancel" onPress={onClose} />
        </View>
        <View style={styles.fill}>
          <Button label="Apply" disabled={!text.trim()} onPress={() => onApply(text.trimStart(), chosen)} />
        </View>
      </View>
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dialog: { paddingTop: 8, borderRadius: 12, backgroundColor: palette.pureWhite, boxShadow: '0 4px 24px #00000040' },
  scroll: { flexShrink: 1 },
  content: { gap: 8, paddingHorizontal: 16 },
  count: { ...textStyles.caption, textAlign: 'right' },
  colors: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, marginBottom: 8 },
  color: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderRadius: 22,
    borderColor: palette.pureWhite,
  },
  chosen: { borderColor: palette.grayLighter },
  preview: { minHeight: 28, alignItems: 'flex-start' },
  chip: {
    ...textStyles.note,
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 14,
    color: palette.pureWhite,
  },
  buttons: { flexDirection: 'row', gap: 8, padding: 16 },
});

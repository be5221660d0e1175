import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { communityApi } from '@/api';
import { Button } from '@/components/buttons/Button';
import { Touchable } from '@/components/buttons/Touchable';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { FieldScroll } from '@/components/forms/FieldScroll';
import { FormField } from '@/components/forms/FormField';
import { useLeave } from '@/components/forms/guard';
import { useForm } from '@/components/forms/useForm';
import { SheetTitle } from '@/components/overlays/SheetTitle';
import { Announced } from '@/components/text/Announced';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useAppSelector } from '@/state/store';

type Props = { userId: string; onClose: () => void };

const TITLE = 'Add Profile Label';
const MAX_LENGTH = 30;
const DEFAULT_COLORS = ['#890828', '#210B9D', '#0B4A86', '#06643C', '#A4260E', '#65470A'];

export function LabelModal({ userId, onClose }: Props) {
  const own = useAppSelector(({ community }) => community.meta_data?.profile_label_colors);
  const colors = own?.length ? own : DEFAULT_COLORS;
  // The dialog covers the snackbar.
  const [problem, setProblem] = useState<string>();
  const form = useForm({
    subject: 'Label',
    id: userId,
    load: () => ({ text: '', color: colors[0]! }),
    send({ text, color }) {
      setProblem(undefined);
      return communityApi.editLabel({ user_id: userId, label: text.trimStart(), label_color: color });
    },
    done: () => ({ message: "Member's label added successfully", next: onClose }),
    showError: setProblem,
  });
  const { text, color: chosen } = form.values;
  const leave = useLeave();
  const close = () => leave(onClose);

  return (
    <DialogFrame visible label={TITLE} onClose={close} dim={0.1} hidesKeyboard style={styles.dialog}>
      <SheetTitle title={TITLE} onClose={close} />
      <FieldScroll style={styles.scroll} contentStyle={styles.content}>
        <View>
          <Text style={textStyles.label}>Label Name</Text>
          <Text style={textStyles.note}>Maximum allowed characters: {MAX_LENGTH}</Text>
        </View>
        <FormField label="Add label" maxLength={MAX_LENGTH} {...form.bind('text')} />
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
              onPress={() => form.change({ color })}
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
        {problem && <Announced style={styles.problem}>{problem}</Announced>}
      </FieldScroll>
      <View style={styles.buttons}>
        <View style={styles.fill}>
          <Button white label="Cancel" onPress={close} />
        </View>
        <View style={styles.fill}>
          <Button label="Apply" disabled={!text.trim()} busy={form.isBusy} onPress={form.save} />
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
  problem: { ...textStyles.note, color: palette.danger },
  buttons: { flexDirection: 'row', gap: 8, padding: 16 },
});

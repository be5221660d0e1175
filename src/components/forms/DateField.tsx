import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { isIoS } from '@/platform/os';

import { DialogButton } from '../dialogs/DialogButton';
import { DialogFrame } from '../dialogs/DialogFrame';
import { useSheet } from '../overlays/useSheet';
import { Text } from '../text/Text';
import { type DateFieldProps, dateIcon, dateText, pickedValue } from './dateValue';
import { PickerField } from './PickerField';

const minimumOf = ({ mode, earliest }: DateFieldProps) => (mode === 'time' ? undefined : earliest);

function initialOf(props: DateFieldProps) {
  const [initial, minimum] = [props.value ?? new Date(), minimumOf(props)];
  return minimum && initial < minimum ? minimum : initial;
}

/** Android has no combined picker: it asks for the date, then for the time. */
function openAndroidPicker(props: DateFieldProps) {
  const finish = (picked: Date) => props.onChange(pickedValue(picked, props));
  const askTime = (value: Date) =>
    DateTimePickerAndroid.open({ mode: 'time', value, onValueChange: (_event, picked) => finish(picked) });

  Keyboard.dismiss();
  if (props.mode === 'time') return askTime(initialOf(props));
  DateTimePickerAndroid.open({
    mode: 'date',
    value: initialOf(props),
    minimumDate: minimumOf(props),
    onValueChange: (_event, picked) => (props.mode === 'datetime' ? askTime(picked) : finish(picked)),
  });
}

function IosPicker({ onClose, ...props }: DateFieldProps & { onClose: () => void }) {
  const { label, mode = 'date' } = props;
  const [draft, setDraft] = useState(() => initialOf(props));
  function confirm() {
    onClose();
    props.onChange(pickedValue(draft, props));
  }
  return (
    <DialogFrame visible label={label} onClose={onClose} dim={0.5} style={styles.dialog}>
      <Text role="heading" style={styles.title}>
        {label}
      </Text>
      <DateTimePicker
        mode={mode}
        display={mode === 'date' ? 'inline' : 'spinner'}
        value={draft}
        minimumDate={minimumOf(props)}
        onValueChange={(_event, picked) => setDraft(picked)}
        themeVariant="light"
        accentColor={themeColors.primary_color}
        style={styles.picker}
      />
      <View style={styles.buttons}>
        <DialogButton label="Cancel" color={palette.grayLight} onPress={onClose} style={styles.half} />
        <DialogButton label="Confirm" color={themeColors.primary_color} onPress={confirm} style={styles.half} />
      </View>
    </DialogFrame>
  );
}

/** A field for a date, a time or both, which opens the phone's own picker. */
export function DateField(props: DateFieldProps) {
  const { label, placeholder, showsLabel, icon = dateIcon(props.mode), isAction, disabled, style } = props;
  const dialog = useSheet();
  return (
    <>
      <PickerField
        {...{ label, placeholder, showsLabel, icon, isAction, disabled, style }}
        text={dateText(props)}
        isActive={dialog.visible}
        onPress={isIoS ? dialog.open : () => openAndroidPicker(props)}
      />
      {dialog.visible && <IosPicker {...props} onClose={dialog.close} />}
    </>
  );
}

const styles = StyleSheet.create({
  dialog: { borderRadius: 16, backgroundColor: palette.pureWhite },
  title: { ...textStyles.heading, paddingTop: 16, paddingHorizontal: 16, textAlign: 'center' },
  picker: { alignSelf: 'center' },
  buttons: { flexDirection: 'row', minHeight: 56, borderTopWidth: 1, borderColor: palette.seperator },
  half: { flex: 1 },
});

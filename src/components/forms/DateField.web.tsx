import dayjs from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';

import { atTimeOfDay, type DateFieldProps, dateIcon, dateText, pickedValue } from './dateValue';
import { labelRoom } from './FloatingLabel';
import { PickerBox } from './PickerField';

const inputs = {
  date: { type: 'date', pattern: 'YYYY-MM-DD', parse: (text: string) => new Date(`${text}T00:00`) },
  time: { type: 'time', pattern: 'HH:mm', parse: (text: string) => new Date(`2000-01-01T${text}`) },
  datetime: { type: 'datetime-local', pattern: 'YYYY-MM-DDTHH:mm', parse: (text: string) => new Date(text) },
};

/** While a year is being typed, the input already reports dates such as "0002-05-04". */
const FIRST_DAY = new Date(1900, 0, 1);

/** The browser's own input, invisible on top of the box that phones show. In tests: `getByLabel(label).fill(…)`. */
export function DateField(props: DateFieldProps) {
  const {
    label,
    placeholder,
    showsLabel,
    mode = 'date',
    icon = dateIcon(mode),
    isAction,
    value,
    earliest,
    disabled,
    style,
  } = props;
  const { type, pattern, parse } = inputs[mode];
  const [isActive, setIsActive] = useState(false);
  // Keeps the input on a date that isn't accepted, so that typing can go on.
  const [typed, setTyped] = useState<string>();
  const firstDay = atTimeOfDay((mode !== 'time' && earliest) || FIRST_DAY);

  return (
    <View style={[(!placeholder || showsLabel) && labelRoom, style]}>
      <View aria-hidden>
        <PickerBox {...{ label, placeholder, showsLabel, icon, isAction, disabled, isActive }} text={dateText(props)} />
      </View>
      <input
        type={type}
        aria-label={label}
        disabled={disabled}
        value={typed ?? (value ? dayjs(value).format(pattern) : '')}
        min={earliest && mode !== 'time' ? dayjs(earliest).format(pattern) : undefined}
        onClick={({ currentTarget }) => currentTarget.showPicker?.()}
        onFocus={() => setIsActive(true)}
        onBlur={() => {
          setIsActive(false);
          setTyped(undefined);
        }}
        onChange={({ target }) => {
          setTyped(target.value);
          const picked = parse(target.value);
          if (picked >= firstDay) props.onChange(pickedValue(picked, props));
        }}
        style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', border: 0, padding: 0, opacity: 0 }}
      />
    </View>
  );
}

import { View } from 'react-native';

import { textOf, type Typed } from '@/lib/format/typedNumbers';

import type { IconName } from '../icons';
import { FieldLabel } from './FieldLabel';
import { FormField } from './FormField';

type Props = { label: string; icon: IconName; placeholder: string; value: Typed; onChange: (text: string) => void };

/** A labelled field with the numeric keyboard. It accepts any text: validate it on submit. */
export const NumberField = ({ label, icon, placeholder, value, onChange }: Props) => (
  <View>
    <FieldLabel icon={icon} text={label} />
    <FormField
      label={label}
      placeholder={placeholder}
      keyboardType="numeric"
      value={textOf(value)}
      onChangeText={onChange}
    />
  </View>
);

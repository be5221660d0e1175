import { Pressable, StyleSheet, View } from 'react-native';

import { Radio } from '@/components/forms/controls';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import type { Intro } from './intro';

type Type = Intro['type'];
type Props = { value: Type; onChange: (type: Type) => void };

const choices: [Type, string][] = [
  ['images', 'Images'],
  ['video', 'Video'],
];

export const IntroType = ({ value, onChange }: Props) => (
  <View role="radiogroup" aria-label="Intro type" style={styles.row}>
    <Text style={styles.title}>Intro type</Text>
    {choices.map(([type, label]) => (
      <Pressable key={type} accessible={false} tabIndex={-1} onPress={() => onChange(type)} style={styles.choice}>
        <Radio
          value={type}
          accessibilityLabel={label}
          aria-checked={type === value}
          status={type === value ? 'checked' : 'unchecked'}
          onPress={() => onChange(type)}
          uncheckedColor={palette.grayLight}
        />
        <Text style={styles.label}>{label}</Text>
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', columnGap: 12 },
  title: { ...fontStyles.CircularStdMedium, flexGrow: 1, fontSize: 16, lineHeight: 22 },
  choice: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  label: { fontSize: 16, lineHeight: 22 },
});

import { useState } from 'react';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { EMPTY_PLAN, planOf } from './plan';

const Figure = ({ label, value, isStale }: { label: string; value: number; isStale: boolean }) => (
  <View accessible style={styles.row}>
    <Text style={textStyles.body}>{label}</Text>
    <PlainText style={[styles.pill, isStale && styles.stale]}>{value}</PlainText>
  </View>
);

export default function PoSCalculator() {
  const [entryText, setEntryText] = useState('');
  const [plan, setPlan] = useState(EMPTY_PLAN);
  const isStale = plan !== EMPTY_PLAN && plan.entry !== Number(entryText);

  function enter(text: string) {
    const digits = text.replace(/\D/g, '');
    setEntryText(digits);
    setPlan(planOf(Number(digits)) ?? plan);
  }

  return (
    <FormScreen title="Option Calculator" header="community" form={undefined}>
      <View style={styles.box}>
        <View>
          <FormField
            autoFocus
            label="Entry value"
            placeholder="Enter value"
            keyboardType="number-pad"
            maxLength={3}
            value={entryText}
            onChangeText={enter}
          />
          <IconButton
            icon="close"
            label="Clear"
            color={palette.grayLight}
            onPress={() => enter('')}
            style={styles.clear}
          />
        </View>
        <View style={styles.divider} />
        <Text style={textStyles.note}>** Entry value should in the range of 25 - 110.</Text>
        <Figure label="Trail SL to" value={plan.stopLoss} isStale={isStale} />
        {isStale && <Text style={styles.notice}>{`These figures belong to the entry value ${plan.entry}.`}</Text>}
      </View>
      {plan.rows.map(({ value, slValue }, index) => (
        <View key={index} style={styles.box}>
          <Figure label={`Pyramid-${index + 1}`} value={value} isStale={isStale} />
          <View style={styles.divider} />
          <Figure label="Trail SL to" value={slValue} isStale={isStale} />
        </View>
      ))}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  box: { gap: 12, padding: 12, borderWidth: 1, borderRadius: 12, borderColor: palette.inputBorder },
  clear: { position: 'absolute', top: 0, bottom: 0, right: 4 },
  divider: { height: 1, backgroundColor: palette.seperator },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  pill: {
    ...textStyles.label,
    minWidth: 64,
    overflow: 'hidden',
    paddingVertical: 3,
    borderRadius: 14,
    textAlign: 'center',
    color: palette.pureWhite,
    backgroundColor: palette.grayLight,
  },
  stale: { color: palette.grayLight, backgroundColor: palette.grayVar3 },
  notice: { ...textStyles.note, color: palette.deepOrange },
});

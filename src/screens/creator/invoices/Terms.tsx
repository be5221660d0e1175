import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { FormField } from '@/components/forms/FormField';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { Block } from './parts';

type Props = { value: string[]; isReadOnly: boolean; onChange: (points: string[]) => void };

/** The creator's own terms and conditions for their invoices. */
export function Terms({ value: points, isReadOnly, onChange }: Props) {
  const bullets = points.filter(Boolean).map((point, index) => (
    <View key={index} style={styles.row}>
      <View style={styles.bullet} />
      <Text style={[textStyles.body, styles.fill]}>{point}</Text>
    </View>
  ));
  const fields = points.map((point, index) => (
    <View key={index} style={styles.field}>
      <FormField
        label={`Point ${index + 1}`}
        placeholder={`Point ${index + 1}`}
        multiline
        startsShort
        value={point}
        onChangeText={(text) => onChange(points.map((old, at) => (at === index ? text : old)))}
        style={styles.fill}
      />
      {index > 0 && (
        <IconButton
          icon="close-circle-outline"
          label={`Remove point ${index + 1}`}
          color={themeColors.primary_color}
          onPress={() => onChange(points.filter((_, at) => at !== index))}
        />
      )}
    </View>
  ));
  return (
    <>
      {points.length > 0 && (
        <Block title="Terms And Conditions" text="Please provide terms and conditions for your invoice.">
          <View style={styles.points}>{isReadOnly ? bullets : fields}</View>
        </Block>
      )}
      {!isReadOnly && (
        <View style={styles.end}>
          <View style={styles.add}>
            <Button quiet label="+ Add more" onPress={() => onChange([...points, ''])} />
          </View>
          <View style={styles.row}>
            <Ionicons aria-hidden name="flash" size={18} color={themeColors.primary_color} />
            <Text style={[textStyles.note, styles.fill]}>
              Note: Along with your terms and conditions, ZOVE will also include the standard terms and conditions.
            </Text>
          </View>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  points: { gap: 8 },
  row: { flexDirection: 'row', gap: 8 },
  field: { flexDirection: 'row', alignItems: 'center' },
  bullet: { width: 6, height: 6, marginTop: 8, backgroundColor: themeColors.primary_color },
  end: { marginTop: -12 },
  add: { alignSelf: 'flex-start', marginLeft: -16 },
});

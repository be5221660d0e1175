import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { Testimonial } from '@/api/community/testimonials';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { AddedOn, DateLine } from '../TestimonialRows';

export const RED = '#B82E2A';
const GREEN = '#418645';

type Props = { testimonial: Testimonial; onDelete: () => void };

export const LiveFooter = ({ testimonial, onDelete }: Props) => (
  <View style={styles.row}>
    {testimonial.approval_datetime ? (
      <>
        <Ionicons aria-hidden name="checkmark-circle" size={18} color={GREEN} />
        <DateLine label="Approved on " time={testimonial.approval_datetime} />
      </>
    ) : (
      <AddedOn {...testimonial} />
    )}
    <IconButton
      icon="trash-outline"
      label="Delete testimonial"
      size={22}
      color={RED}
      onPress={onDelete}
      style={styles.bin}
    />
  </View>
);

const Choice = ({ label, color, onPress }: { label: string; color: string; onPress: () => void }) => (
  <Touchable label={label} onPress={onPress} style={[styles.choice, { borderColor: color }]}>
    <Text style={[textStyles.label, { color }]}>{label}</Text>
  </Touchable>
);

export const SubmissionFooter = ({ testimonial, onDelete, onApprove }: Props & { onApprove: () => void }) => (
  <>
    <AddedOn {...testimonial} />
    <View style={styles.choices}>
      <Choice label="Reject" color={RED} onPress={onDelete} />
      <Choice label="Approve" color={GREEN} onPress={onApprove} />
    </View>
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bin: { marginLeft: 'auto', marginRight: -8 },
  choices: { flexDirection: 'row', gap: 12, paddingVertical: 12, borderTopWidth: 1, borderColor: palette.seperator },
  choice: { flex: 1, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 8 },
});

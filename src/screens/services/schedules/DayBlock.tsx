import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { ScheduleDay, TimeSlot } from '@/api/account/services';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Dropdown } from '@/components/forms/Dropdown';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { isOn } from '../kinds';
import { look } from '../parts';
import { slotProblem, timeLabel, timeOptions, UNSET } from './scheduleRules';

type SlotProps = { day: ScheduleDay; slot: TimeSlot; position: number; onChange: (timings: TimeSlot[]) => void };

function SlotRow({ day: { day, timings }, slot, position, onChange }: SlotProps) {
  const name = `${day} slot ${position + 1}`;
  const problem = slotProblem(slot, timings);
  const picker = (end: 'from' | 'to') => (
    <Dropdown
      compact
      label={`${name} ${end}`}
      placeholder={end}
      options={timeOptions[end]}
      hasSearch={false}
      value={slot[end]}
      unlistedText={slot[end] && timeLabel(slot[end])}
      onChange={(time) => onChange(timings.map((other) => (other === slot ? { ...slot, [end]: time } : other)))}
      style={look.fill}
    />
  );
  return (
    <>
      <View style={styles.slot}>
        {picker('from')}
        <Text style={styles.dash}>-</Text>
        {picker('to')}
        {position === 0 ? (
          <IconButton
            icon="add-circle-outline"
            label={`Add a slot on ${day}`}
            color={themeColors.primary_color}
            onPress={() => onChange([...timings, { ...UNSET }])}
          />
        ) : (
          <IconButton
            icon="close-circle-outline"
            label={`Remove ${name}`}
            color={palette.grayLight}
            onPress={() => onChange(timings.filter((other) => other !== slot))}
          />
        )}
      </View>
      {problem && <Announced style={styles.problem}>{problem}</Announced>}
    </>
  );
}

type Props = { day: ScheduleDay; onChange: (day: ScheduleDay) => void; onApplyToAll?: () => void };

export function DayBlock({ day, onChange, onApplyToAll }: Props) {
  const isOffered = isOn(day.checked);
  return (
    <View style={styles.block}>
      <Touchable
        role="checkbox"
        label={day.day}
        aria-checked={isOffered}
        onPress={() => onChange({ ...day, checked: !isOffered })}
        style={look.row}
      >
        <Ionicons
          name={isOffered ? 'checkbox' : 'square-outline'}
          size={24}
          color={isOffered ? themeColors.primary_color : palette.grayLight}
        />
        <Text style={styles.day}>{day.day}</Text>
      </Touchable>
      {isOffered &&
        day.timings.map((slot, position) => (
          <SlotRow key={position} {...{ day, slot, position }} onChange={(timings) => onChange({ ...day, timings })} />
        ))}
      {isOffered && onApplyToAll && (
        <Touchable label="Apply to all days" onPress={onApplyToAll} style={styles.apply}>
          <Text style={styles.applyText}>Apply to all days</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingLeft: 12, paddingVertical: 4, borderTopWidth: 1, borderColor: palette.seperator },
  day: { ...textStyles.label, textTransform: 'capitalize' },
  slot: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  dash: { ...textStyles.note, marginHorizontal: 4 },
  problem: {
    ...textStyles.note,
    marginRight: 12,
    marginBottom: 8,
    padding: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: palette.danger,
    color: palette.danger,
  },
  apply: { alignSelf: 'flex-start', justifyContent: 'center', marginTop: -8 },
  applyText: { ...textStyles.label, fontSize: 14, color: themeColors.primary_color },
});

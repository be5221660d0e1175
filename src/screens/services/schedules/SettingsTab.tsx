import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import type { Period, ProviderSettingsRequest } from '@/api/account/services';
import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { DateField } from '@/components/forms/DateField';
import { Dropdown } from '@/components/forms/Dropdown';
import { useForm } from '@/components/forms/useForm';
import { useSheet } from '@/components/overlays/useSheet';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { formatTime, toDayText } from '@/lib/format/time';
import { capitalize } from '@/lib/format/words';
import { showSnackbar } from '@/state/snackbar';

import { FormDialog, GreenButton, look } from '../parts';
import { requireBody } from '../requests';
import { SavingCover } from './SavingCover';
import { isComplete, valueOptions, withUnit } from './settingsRules';
import { zoneOptions } from './timeZones';

const dayLabel = (day: string) => formatTime(day, 'DD MMM YYYY');

const Section = ({ title, caption, children }: { title: string; caption: string; children: ReactNode }) => (
  <View style={styles.section}>
    <View>
      <View style={look.row}>
        <Ionicons aria-hidden name="add-circle-outline" size={18} color={palette.textBlack} />
        <Text role="heading" style={textStyles.label}>
          {title}
        </Text>
      </View>
      <Text style={textStyles.note}>{caption}</Text>
    </View>
    {children}
  </View>
);

type PeriodProps = {
  title: string;
  caption: string;
  units: string[];
  value: Period;
  onChange: (period: Period) => void;
};

const PeriodSection = ({ title, caption, units, value: period, onChange }: PeriodProps) => (
  <Section title={title} caption={caption}>
    <View style={look.row}>
      <Dropdown
        label={`${title} unit`}
        placeholder="Unit"
        options={units.map((value) => ({ value, label: capitalize(value) }))}
        value={period.period_type}
        unlistedText={capitalize(period.period_type)}
        onChange={(unit) => onChange(withUnit(period, unit))}
        style={look.fill}
      />
      <Dropdown
        label={title}
        placeholder="Number"
        options={valueOptions(period.period_type)}
        hasSearch={false}
        value={period.value}
        unlistedText={period.value}
        onChange={(value) => onChange({ ...period, value })}
        style={look.fill}
      />
    </View>
  </Section>
);

function UnavailableDates({ value: days, onChange }: { value: string[]; onChange: (days: string[]) => void }) {
  const [today] = useState(() => new Date());

  function add(date: Date) {
    const day = toDayText(date);
    if (days.includes(day)) showSnackbar(`${dayLabel(day)} is already added to unavailable dates.`);
    else onChange([...days, day]);
  }

  return (
    <Section title="Not Available" caption="Add dates when you will be unavailable to take calls">
      {days.map((day, position) => (
        <View key={position} style={styles.date}>
          <Text style={[textStyles.body, look.fill]}>{dayLabel(day)}</Text>
          <IconButton
            icon="trash-outline"
            label={`Remove ${dayLabel(day)}`}
            size={20}
            color={palette.danger}
            onPress={() => onChange(days.filter((_, other) => other !== position))}
          />
        </View>
      ))}
      <DateField
        isAction
        label="Add unavailable dates"
        placeholder="+ Add unavailable dates"
        value={null}
        earliest={today}
        onChange={add}
      />
    </Section>
  );
}

type Props = { initial: ProviderSettingsRequest; onZone: (timezone: string) => void };

export function SettingsTab({ initial, onZone }: Props) {
  const form = useForm({
    subject: 'Settings',
    id: 'only',
    load: () => initial,
    send: (values) => requireBody(asPromise(accountApi.saveNewPersonalInteractionSettings, values)),
    done(_reply, { timezone }) {
      onZone(timezone);
      return { message: 'Settings saved successfully!', next: 'stay' };
    },
  });
  const { values, pick } = form;
  const alert = useSheet();

  return (
    <SavingCover isSaving={form.isBusy}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <Section title="Timezone" caption="Select your timezone">
          <Dropdown
            label="Timezone"
            placeholder="Timezone"
            options={zoneOptions}
            unlistedText={values.timezone}
            {...pick('timezone')}
          />
        </Section>
        <PeriodSection
          title="Booking Period"
          caption="How far in the future can attendees book"
          units={['days', 'months']}
          {...pick('bookingPeriod')}
        />
        <PeriodSection
          title="Notice Period"
          caption="Minimum time before booking"
          units={['minutes', 'hours', 'days']}
          {...pick('noticePeriod')}
        />
        <UnavailableDates {...pick('unavailablePeriod')} />
        <GreenButton label="SAVE" onPress={() => (isComplete(values) ? form.save() : alert.open())} />
        {alert.visible && (
          <FormDialog
            title="Data missing"
            onClose={alert.close}
            buttons={<Button quiet label="OK" onPress={alert.close} />}
          />
        )}
      </ScrollView>
    </SavingCover>
  );
}

const styles = StyleSheet.create({
  page: { gap: 24, padding: 16 },
  section: { gap: 8 },
  date: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 15,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
  },
});

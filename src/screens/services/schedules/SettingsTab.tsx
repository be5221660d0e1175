import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import type { Period, ProviderSettingsRequest } from '@/api/account/services';
import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { DateField } from '@/components/forms/DateField';
import { Dropdown } from '@/components/forms/Dropdown';
import { useEdit } from '@/components/forms/edits';
import { useSheet } from '@/components/overlays/useSheet';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { differs } from '@/lib/differs';
import { formatTime, toDayText } from '@/lib/format/time';
import { capitalize } from '@/lib/format/words';
import { showSnackbar } from '@/state/snackbar';

import { FormDialog, GreenButton, look } from '../parts';
import { requireBody } from '../requests';
import { isComplete, valueOptions, withUnit } from './settingsRules';
import { zoneOptions } from './timeZones';
import { useCoveredSave } from './useCoveredSave';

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
  period: Period;
  onChange: (period: Period) => void;
};

const PeriodSection = ({ title, caption, units, period, onChange }: PeriodProps) => (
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

function UnavailableDates({ days, onChange }: { days: string[]; onChange: (days: string[]) => void }) {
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
  const [form, setForm] = useState(initial);
  const [saved, setSaved] = useState(initial);
  useEdit(differs(form, saved));
  const change = (changes: Partial<ProviderSettingsRequest>) => setForm((held) => ({ ...held, ...changes }));
  const { save, cover } = useCoveredSave();
  const alert = useSheet();

  function saveSetting() {
    if (!isComplete(form)) return alert.open();
    const send = () => requireBody(asPromise(accountApi.saveNewPersonalInteractionSettings, form));
    save(send, () => {
      setSaved(form);
      onZone(form.timezone);
      return 'Settings saved successfully!';
    });
  }

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <Section title="Timezone" caption="Select your timezone">
        <Dropdown
          label="Timezone"
          placeholder="Timezone"
          options={zoneOptions}
          value={form.timezone}
          unlistedText={form.timezone}
          onChange={(timezone) => change({ timezone })}
        />
      </Section>
      <PeriodSection
        title="Booking Period"
        caption="How far in the future can attendees book"
        units={['days', 'months']}
        period={form.bookingPeriod}
        onChange={(bookingPeriod) => change({ bookingPeriod })}
      />
      <PeriodSection
        title="Notice Period"
        caption="Minimum time before booking"
        units={['minutes', 'hours', 'days']}
        period={form.noticePeriod}
        onChange={(noticePeriod) => change({ noticePeriod })}
      />
      <UnavailableDates days={form.unavailablePeriod} onChange={(unavailablePeriod) => change({ unavailablePeriod })} />
      <GreenButton label="SAVE" onPress={saveSetting} />
      {cover}
      {alert.visible && (
        <FormDialog
          title="Data missing"
          onClose={alert.close}
          buttons={<Button quiet label="OK" onPress={alert.close} />}
        />
      )}
    </ScrollView>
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

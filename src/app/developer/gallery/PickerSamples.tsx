import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DateField } from '@/components/forms/DateField';
import { Dropdown } from '@/components/forms/Dropdown';
import { FormField } from '@/components/forms/FormField';
import { SearchField } from '@/components/forms/SearchField';
import { callingCountries } from '@/config/callingCountries';

import { Sample } from './parts';

const durations = [15, 30, 45, 60].map((value) => ({ value, label: `${value} minutes` }));
const countries = Object.entries(callingCountries).map(([value, { name }]) => ({ value, label: name }));

export function PickerSamples() {
  const [now] = useState(() => new Date());
  const [search, setSearch] = useState('');
  const [duration, setDuration] = useState(30);
  const [country, setCountry] = useState<string>();
  const [start, setStart] = useState<Date>();
  const [end, setEnd] = useState<Date>();
  return (
    <>
      <Sample name="SearchField">
        <SearchField value={search} onChangeText={setSearch} />
      </Sample>
      <Sample name="Dropdown: short, long, disabled">
        <View style={styles.row}>
          <FormField label="Price" defaultValue="499" style={styles.half} />
          <Dropdown label="Duration" options={durations} value={duration} onChange={setDuration} style={styles.half} />
        </View>
        <Dropdown label="Country" icon="earth-outline" options={countries} value={country} onChange={setCountry} />
        <Dropdown label="Break" options={durations} value={15} onChange={() => {}} disabled />
      </Sample>
      <Sample name="DateField: date, time, both">
        <DateField label="Start date" value={start} onChange={setStart} earliest={now} />
        <DateField label="Start time" mode="time" value={start} onChange={setStart} />
        <DateField label="End" mode="datetime" value={end} onChange={setEnd} earliest={start ?? now} />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 8 }, half: { flex: 1 } });

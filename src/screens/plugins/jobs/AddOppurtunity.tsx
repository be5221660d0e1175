import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { forSpaces } from '@/api';
import { AddButton } from '@/components/buttons/AddButton';
import { IconButton } from '@/components/buttons/IconButton';
import { Dropdown } from '@/components/forms/Dropdown';
import { FormField } from '@/components/forms/FormField';
import { Labelled } from '@/components/forms/Labelled';
import { palette } from '@/config/palette';
import { applyEdit } from '@/features/items/applyEdit';
import type { ScreenProps } from '@/navigation/params';
import { queryKeys } from '@/state/queryKeys';

import { Composer } from '../composer/Composer';
import { TextField } from '../composer/fields';
import { useFeeds } from '../composer/useFeeds';
import { useForm } from '../composer/useForm';
import { type Entry, JOB_DEADLINE_OPTIONS, jobBody, jobFormOf, jobProblem } from './jobRules';

type EntriesProps = { label: string; noun: string; entries: Entry[]; onChange: (entries: Entry[]) => void };

function Entries({ label, noun, entries, onChange }: EntriesProps) {
  const [added, setAdded] = useState<number>();
  const last = entries.at(-1)!;
  function add() {
    setAdded(last.key + 1);
    onChange([...entries, { key: last.key + 1, text: '' }]);
  }
  return (
    <Labelled label={label}>
      {entries.map(({ key, text }, index) => (
        <View key={key} style={styles.row}>
          <FormField
            label={`${noun} ${index + 1}`}
            placeholder={`Enter ${noun}`}
            value={text}
            autoFocus={key === added}
            onChangeText={(typed) =>
              onChange(entries.map((entry) => (entry.key === key ? { key, text: typed } : entry)))
            }
            style={styles.field}
          />
          {index > 0 && (
            <IconButton
              icon="close-circle-outline"
              label={`Remove ${noun} ${index + 1}`}
              color={palette.grayLight}
              onPress={() => onChange(entries.filter((entry) => entry.key !== key))}
            />
          )}
        </View>
      ))}
      {!!last.text?.trim() && <AddButton label="Add another" onPress={add} />}
    </Labelled>
  );
}

export default function AddOppurtunity({ route: { params } }: ScreenProps<'AddOppurtunity'>) {
  const job = params?.currentItem;
  const { form, update, bind } = useForm(() => jobFormOf(job));
  const feeds = useFeeds(job?.spaces);

  function send() {
    const body = { ...feeds.target, ...jobBody(form) };
    if (!job?._id) {
      return forSpaces(feeds.hasSpaces, 'jobOppurtunityCreate')({ ...body, deadline_time: form.deadline_time || 30 });
    }
    const edit = { _id: job._id, ...body };
    return forSpaces(feeds.hasSpaces, 'jobOppurtunityUpdate')(edit).then(() => applyEdit(queryKeys.plugins, edit));
  }

  return (
    <Composer
      title={job ? 'Edit Job' : 'Add Job'}
      check={() => jobProblem(form, feeds.isMissing)}
      send={send}
      savedText={job ? 'Successfully updated' : 'Successfully added'}
    >
      <TextField required label="Enter Title" placeholder="Enter title" {...bind('title', 'description')} />
      <TextField
        required
        multiline
        label="Enter Description"
        placeholder="Enter Description"
        {...bind('description')}
      />
      <Entries label="Enter Skills" noun="Skill" entries={form.skills} onChange={(skills) => update({ skills })} />
      <Entries
        label="Enter Job Tags"
        noun="Tag"
        entries={form.job_tags}
        onChange={(job_tags) => update({ job_tags })}
      />
      <TextField
        required
        label="Enter Price range"
        placeholder="Enter Price range per month"
        keyboardType="numeric"
        {...bind('price_range')}
      />
      <Labelled label="Select Deadline">
        <Dropdown
          label="Select Deadline"
          placeholder="Select deadline for applying"
          icon="hourglass-outline"
          sheetHeight={job ? 78 : 74}
          options={JOB_DEADLINE_OPTIONS.slice(job ? 0 : 1)}
          value={form.deadline_time}
          onChange={(deadline_time) => update({ deadline_time })}
        />
      </Labelled>
      {feeds.selector}
    </Composer>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  field: { flex: 1, minWidth: 0 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { forSpaces } from '@/api';
import { AddButton } from '@/components/buttons/AddButton';
import { IconButton } from '@/components/buttons/IconButton';
import { Dropdown } from '@/components/forms/Dropdown';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { Labelled } from '@/components/forms/Labelled';
import { useForm } from '@/components/forms/useForm';
import { palette } from '@/config/palette';
import { applyEdit } from '@/features/items/applyEdit';
import { FeedsField } from '@/features/publishing/FeedsField';
import { useFeeds } from '@/features/publishing/useFeedChoice';
import type { ScreenProps } from '@/navigation/params';
import { isIoS } from '@/platform/os';
import { queryKeys } from '@/state/queryKeys';

import { TextField } from '../composer/fields';
import { type Entry, JOB_DEADLINE_OPTIONS, jobBody, type JobForm, jobFormOf, jobProblem } from './jobRules';

type EntriesProps = { label: string; noun: string; value: Entry[]; onChange: (entries: Entry[]) => void };

function Entries({ label, noun, value: entries, onChange }: EntriesProps) {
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
  const feeds = useFeeds();

  const bodyOf = (values: JobForm) => ({ ...jobBody(values), ...feeds.targetOf(values.spaces) });

  function send(values: JobForm): Promise<unknown> {
    const body = bodyOf(values);
    return job?._id
      ? forSpaces(feeds.hasSpaces, 'jobOppurtunityUpdate')({ _id: job._id, ...body })
      : forSpaces(feeds.hasSpaces, 'jobOppurtunityCreate')({ ...body, deadline_time: values.deadline_time || 30 });
  }

  const form = useForm({
    subject: 'Job',
    id: job?._id,
    load: () => jobFormOf(job),
    check: (values) => jobProblem(values, !!feeds.problemOf(values.spaces)),
    send,
    done(_reply, values) {
      if (job?._id) applyEdit(queryKeys.plugins, { _id: job._id, ...bodyOf(values) });
      return { dialog: job ? 'Successfully updated' : 'Successfully added' };
    },
  });
  const { bind, pick } = form;

  return (
    <FormScreen title={job ? 'Edit Job' : 'Add Job'} form={form}>
      <TextField required label="Enter Title" placeholder="Enter title" {...bind('title', 'description')} />
      <TextField
        required
        multiline
        label="Enter Description"
        placeholder="Enter Description"
        {...bind('description')}
      />
      <Entries label="Enter Skills" noun="Skill" {...pick('skills')} />
      <Entries label="Enter Job Tags" noun="Tag" {...pick('job_tags')} />
      <TextField
        required
        label="Enter Price range"
        placeholder="Enter Price range per month"
        // The numeric keyboard of iOS has no dash.
        keyboardType={isIoS ? 'numbers-and-punctuation' : 'numeric'}
        {...bind('price_range')}
      />
      <Labelled label="Select Deadline">
        <Dropdown
          label="Select Deadline"
          placeholder="Select deadline for applying"
          icon="hourglass-outline"
          sheetHeight={job ? 78 : 74}
          options={JOB_DEADLINE_OPTIONS.slice(job ? 0 : 1)}
          {...pick('deadline_time')}
        />
      </Labelled>
      <View ref={form.at('spaces')}>
        <FeedsField {...pick('spaces')} />
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  field: { flex: 1, minWidth: 0 },
});

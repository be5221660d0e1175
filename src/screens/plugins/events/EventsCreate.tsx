import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import { DateField } from '@/components/forms/DateField';
import { Dropdown } from '@/components/forms/Dropdown';
import { FormScreen } from '@/components/forms/FormScreen';
import { Labelled } from '@/components/forms/Labelled';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useForm } from '@/components/forms/useForm';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { applyEdit } from '@/features/items/applyEdit';
import { parseTime } from '@/lib/format/time';
import type { ScreenProps } from '@/navigation/params';
import { queryKeys } from '@/state/queryKeys';
import { useAppSelector } from '@/state/store';

import { ImageField, TextField, urlKeyboard } from '../composer/fields';
import { useComposerPicture } from '../composer/useComposerPicture';
import {
  type AccessOption,
  asksPrice,
  EVENT_DURATIONS,
  eventBody,
  type EventForm,
  eventFormOf,
  eventProblem,
  requestChange,
  startChange,
} from './eventForm';

const DURATIONS = EVENT_DURATIONS.map(({ period }) => ({ value: period as string, label: period }));

const OPEN_ACCESS: [AccessOption, string][] = [
  ['free_for_premium_users', 'premium members for free and other users can purchase'],
  ['only_for_premium_members', 'only premium members for free'],
  ['available_for_all_users', 'all community members at webinar fees'],
];

const REQUEST_ACCESS: [AccessOption, string][] = [
  ['only_for_premium_members', 'only premium members can request to join'],
  ['available_for_all_users', 'all community members can request to join'],
];

const AccessFields = ({ form, update }: { form: EventForm; update: (changes: Partial<EventForm>) => void }) => (
  <>
    <SwitchRow
      label="Event joining on request basis"
      value={form.isOnRequest}
      onChange={() => update(requestChange(form))}
    />
    <View style={styles.access}>
      {!form.isOnRequest && <Text style={textStyles.label}>Make this webinar available to</Text>}
      {(form.isOnRequest ? REQUEST_ACCESS : OPEN_ACCESS).map(([access, label]) => (
        <SwitchRow key={access} label={label} value={form.access === access} onChange={() => update({ access })} />
      ))}
    </View>
  </>
);

export default function EventsCreate({ route: { params } }: ScreenProps<'EventsCreate'>) {
  const event = params?.currentItem;
  const hasToggles = useAppSelector(({ communityMetadata }) => !!communityMetadata.toggles_for_events);

  const bodyOf = (values: EventForm) => eventBody(asksPrice(values, hasToggles) ? values : { ...values, price: '' });

  const form = useForm({
    subject: 'Event',
    id: event?._id,
    load: () => eventFormOf(event),
    check: (values, isUploading) => eventProblem(values, isUploading, Date.now()),
    send: (values): Promise<unknown> =>
      event?._id
        ? communityApi.eventEdit({ _id: event._id, ...bodyOf(values) })
        : communityApi.addEvent(bodyOf(values)),
    done(_reply, values) {
      if (event?._id) applyEdit(queryKeys.events, { _id: event._id, ...bodyOf(values) });
      return { dialog: `Successfully ${event ? 'updated' : 'added'} the event!` };
    },
  });
  const { values, change, bind, pick } = form;
  const picture = useComposerPicture(pick('cover_image'), () => form.focus('title'));

  return (
    <FormScreen title={event ? 'Edit Event' : 'Add an Event'} form={form}>
      <ImageField ref={form.at('cover_image')} picture={picture} />
      <TextField required label="Enter Title" placeholder="Enter title" {...bind('title', 'description')} />
      <TextField
        required
        multiline
        label="Enter Description"
        placeholder="Enter Description"
        {...bind('description')}
      />
      <TextField required label="Enter Location" placeholder="Enter location" {...bind('location', 'location_url')} />
      <TextField
        required
        label="Enter Location Map URL"
        placeholder="Enter location Map URL"
        {...urlKeyboard}
        {...bind('location_url')}
      />
      <Labelled ref={form.at('date')} required label="Select Date-Time">
        <DateField
          mode="datetime"
          label="Select Date-Time"
          placeholder="Select Date-Time"
          value={parseTime(values.date)?.toDate()}
          // Brackets make dayjs show the stored text as it is, in any time zone.
          format={`[${values.time}]`}
          earliest={new Date()}
          onChange={(picked) => change(startChange(picked))}
        />
      </Labelled>
      {hasToggles && <AccessFields form={values} update={change} />}
      {asksPrice(values, hasToggles) && (
        <TextField
          required
          label="Enter Price"
          placeholder="Enter Price"
          keyboardType="number-pad"
          {...bind('price', 'contact')}
        />
      )}
      {hasToggles && values.isOnRequest && (
        <TextField
          required
          label="Enter Form Link"
          placeholder="Enter Request Form Link"
          {...urlKeyboard}
          {...bind('forum_link')}
        />
      )}
      <Labelled label="Select Duration">
        <Dropdown
          label="Select Duration"
          placeholder="Select Duration"
          title="Select Expiry"
          icon="time-outline"
          sheetHeight={70}
          options={DURATIONS}
          {...pick('duration')}
        />
      </Labelled>
      <TextField
        label="Enter Contact"
        placeholder="Enter Contact number"
        keyboardType="number-pad"
        {...bind('contact')}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ access: { gap: 8 } });

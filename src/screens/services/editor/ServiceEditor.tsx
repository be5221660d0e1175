/*
 * Creates or edits one service in a single form. `ServiceEditor` first waits for the schedules,
 * then mounts `Editor`, whose form loads `initial`, checks it with `serviceProblem` and sends what
 * `requestOf` builds. Questions and schedules are edited on other screens, which return results as
 * new route params; an effect merges these into the held values through `changesOf`.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import { Dropdown } from '@/components/forms/Dropdown';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { FormScreen } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import { HeaderAction, HeaderSpinner } from '@/components/headers/headerParts';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { Loader } from '@/components/query/Loader';
import type { ServiceFormResult } from '@/navigation/params/services';
import { supportChat } from '@/state/chat/supportChat';

import { look } from '../parts';
import { requireBody, serviceKeys, useFormQuery } from '../requests';
import { ContactFields, PriceField, Questionnaire, ResponseTime, ScheduleChoice, type ScheduleQuery } from './sections';
import { changesOf, requestOf, savedPrice, type ServiceForm, serviceProblem } from './serviceForm';

export const editorTitle = (id?: string) => (id ? 'Edit Service' : 'Add New Service');

const durationLabel = (minutes: number) => `${minutes} minutes`;
const durations = [15, 30, 45, 60].map((value) => ({ value, label: durationLabel(value) }));

async function fetchSchedules() {
  const response = await asPromise(accountApi.getAllSchedule, {});
  // Throwing puts the query into its error state, which offers a retry. A body without `data`
  // counts as an empty list instead.
  if (!response) throw new Error('The response has no body');
  return (response.data ?? []).map(({ _id, name }) => ({ value: _id, label: name }));
}

type Props = {
  /** Missing for a new service. */
  id?: string;
  initial: ServiceForm;
  /** The route's params: a new object each time that a screen above returns a result. */
  result: ServiceFormResult | undefined;
};

export function ServiceEditor(props: Props) {
  const schedules = useFormQuery(serviceKeys.schedules, fetchSchedules);
  // `isFetched` also turns true after a failed fetch, so the form still opens and the schedule
  // section shows the error. Waiting matters because `load` takes its default schedule from the
  // list.
  if (schedules.isFetched) return <Editor {...props} schedules={schedules} />;
  return (
    <View style={look.fill}>
      <ScreenHeader title={editorTitle(props.id)} />
      <Loader />
    </View>
  );
}

function Editor({ id, initial, result, schedules }: Props & { schedules: ScheduleQuery }) {
  // Undefined when the fetch failed or the list is empty.
  const firstSchedule = schedules.data?.[0]?.value;
  const form = useForm({
    subject: 'Service',
    id,
    about: initial.type,
    load: () => ({ ...initial, scheduleId: initial.scheduleId ?? firstSchedule }),
    check: (values) => serviceProblem(values, !!id),
    send(values) {
      // The fallback is repeated here because schedules can arrive after `load` ran, for example
      // on a retry. The dropdown below uses the same fallback, so what it shows is what is sent.
      const body = requestOf({ ...values, scheduleId: values.scheduleId ?? firstSchedule });
      return requireBody(
        id
          ? asPromise(accountApi.editNewService, { serviceId: id, ...body })
          : asPromise(accountApi.saveNewService, body),
      );
    },
    // An edit stays open, so the form is given the values as saved: '99.50' typed over a stored
    // 500 becomes '99' with a stored price of 99, and the next save compares against that.
    done: (_reply, sent) =>
      id
        ? { message: 'Service updated successfully!', stored: { ...sent, ...savedPrice(sent) }, next: 'stay' }
        : { ifLeft: 'Successfully added' },
  });
  const { values, bind, pick } = form;

  // Starts with the params the editor was opened with, so these are not applied as a result.
  const applied = useRef(result);
  // Runs after every render, and the ref lets each params object through once. The comparison is
  // by identity: returning the same question text twice adds it twice, while a plain re-render
  // adds nothing.
  useEffect(() => {
    if (!result || result === applied.current) return;
    applied.current = result;
    form.change((held) => changesOf(result, held));
  });

  // A text query has a response time in place of a slot duration and a schedule.
  const isTextQuery = values.type === 'text_query';
  // Replaced by a spinner while the form is busy, which also takes the Save action away until the
  // request ends.
  const actions = (
    <>
      <HeaderAction icon="help-circle-outline" label="Help" onPress={() => void supportChat.openConversations()} />
      <HeaderAction icon="checkmark-outline" label="Save" onPress={form.save} />
    </>
  );
  return (
    <FormScreen title={editorTitle(id)} form={form} headerRight={form.isBusy ? <HeaderSpinner /> : actions}>
      <FormField
        label="Name of Service"
        showsLabel
        placeholder="Enter name of service"
        {...bind('name', 'description')}
      />
      <FormField
        label="Description of Service"
        showsLabel
        placeholder="Enter description of service"
        multiline
        {...bind('description')}
      />
      <ContactFields form={form} />
      <FormGroup>
        {!isTextQuery && (
          <Dropdown
            label="Slot duration"
            options={durations}
            unlistedText={values.duration ? durationLabel(values.duration) : undefined}
            {...pick('duration')}
          />
        )}
        <PriceField form={form} />
      </FormGroup>
      {isTextQuery ? (
        <ResponseTime {...pick('responseTime')} />
      ) : (
        <ScheduleChoice query={schedules} {...pick('scheduleId')} value={values.scheduleId ?? firstSchedule} />
      )}
      <Questionnaire {...pick('questions')} service={id ?? initial.type} />
    </FormScreen>
  );
}

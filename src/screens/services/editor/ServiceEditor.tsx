import { useState } from 'react';
import { Keyboard, View } from 'react-native';

import { accountApi, asPromise, REQUEST_FAILED } from '@/api';
import { Dropdown } from '@/components/forms/Dropdown';
import { useFormState, useMarkSaved } from '@/components/forms/edits';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { FormScreen } from '@/components/forms/FormScreen';
import { useSending } from '@/components/forms/useSending';
import { HeaderAction, HeaderSpinner } from '@/components/headers/headerParts';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { Loader } from '@/components/query/Loader';
import { useRequest } from '@/components/query/useRequest';
import type { ServiceFormResult } from '@/navigation/params/services';
import { supportChat } from '@/state/chat/supportChat';
import { showSnackbar } from '@/state/snackbar';

import { look } from '../parts';
import { requireBody, serviceKeys, useFormQuery } from '../requests';
import { ContactFields, PriceField, Questionnaire, ResponseTime, ScheduleChoice } from './sections';
import { findProblem, requestOf, type ServiceForm, withResult } from './serviceForm';

export const editorTitle = (id?: string) => (id ? 'Edit Service' : 'Add New Service');

const durationLabel = (minutes: number) => `${minutes} minutes`;
const durations = [15, 30, 45, 60].map((value) => ({ value, label: durationLabel(value) }));

async function fetchSchedules() {
  const response = await asPromise(accountApi.getAllSchedule, {});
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

export function ServiceEditor({ id, initial, result }: Props) {
  const [form, setForm] = useFormState(initial);
  const markSaved = useMarkSaved();
  const [applied, setApplied] = useState(result);
  if (result !== applied) {
    setApplied(result);
    if (result) setForm(withResult(form, result));
  }
  const change = (changes: Partial<ServiceForm>) => setForm((held) => ({ ...held, ...changes }));

  const schedules = useFormQuery(serviceKeys.schedules, fetchSchedules);
  const scheduleId = form.scheduleId ?? schedules.data?.[0]?.value;

  const creation = useSending();
  const [isEditing, runEdit] = useRequest(showSnackbar);
  const isSaving = creation.isBusy || isEditing;

  function save() {
    Keyboard.dismiss();
    const problem = findProblem(form, !!id);
    if (problem) return showSnackbar(problem);
    const body = requestOf({ ...form, scheduleId });
    if (id) {
      void runEdit(
        () => requireBody(asPromise(accountApi.editNewService, { serviceId: id, ...body })),
        () => {
          markSaved();
          return 'Service updated successfully!';
        },
      );
    } else {
      creation.send(
        () => requireBody(asPromise(accountApi.saveNewService, body)),
        () => {},
        REQUEST_FAILED,
      );
    }
  }

  if (!schedules.isFetched) {
    return (
      <View style={look.fill}>
        <ScreenHeader title={editorTitle(id)} />
        <Loader />
      </View>
    );
  }

  const isTextQuery = form.type === 'text_query';
  const actions = (
    <>
      <HeaderAction icon="help-circle-outline" label="Help" onPress={() => void supportChat.openConversations()} />
      <HeaderAction icon="checkmark-outline" label="Save" onPress={save} />
    </>
  );
  return (
    <FormScreen title={editorTitle(id)} isSaving={isSaving} headerRight={isSaving ? <HeaderSpinner /> : actions}>
      <FormField
        label="Name of Service"
        showsLabel
        placeholder="Enter name of service"
        value={form.name}
        onChangeText={(name) => change({ name })}
      />
      <FormField
        label="Description of Service"
        showsLabel
        placeholder="Enter description of service"
        multiline
        value={form.description}
        onChangeText={(description) => change({ description })}
      />
      <ContactFields form={form} change={change} />
      <FormGroup>
        {!isTextQuery && (
          <Dropdown
            label="Slot duration"
            options={durations}
            value={form.duration}
            unlistedText={form.duration ? durationLabel(form.duration) : undefined}
            onChange={(duration) => change({ duration })}
          />
        )}
        <PriceField form={form} change={change} />
      </FormGroup>
      {isTextQuery ? (
        <ResponseTime form={form} change={change} />
      ) : (
        <ScheduleChoice query={schedules} value={scheduleId} onChange={(picked) => change({ scheduleId: picked })} />
      )}
      <Questionnaire form={form} change={change} />
    </FormScreen>
  );
}

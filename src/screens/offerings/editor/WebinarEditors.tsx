/*
 * Builds the forms that create a webinar and edit an existing one. Both wrappers set up `useForm`
 * with their own load, check, send and done steps and pass the result to the same `WebinarFields`,
 * which differs between them only in texts, the explaining banner and the locked start. Values go
 * from `webinarRules` into the fields and return through `webinarBody` to the account API. After a
 * successful request, `packageStep` decides first whether the user goes on to packages; the plain
 * outcome applies only if it gives nothing. The community's events toggle affects both the visible
 * switches and the values that an edited record opens with.
 */
import { View } from 'react-native';

import { accountApi, asPromise, REQUEST_FAILED } from '@/api';
import type { WebinarRecord } from '@/api/account/webinars';
import { DateField } from '@/components/forms/DateField';
import { EntryList } from '@/components/forms/EntryList';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { NumberField } from '@/components/forms/NumberField';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { type FormPart, useForm } from '@/components/forms/useForm';
import { offeringTypes } from '@/config/app';
import { packageStep } from '@/features/selling/nextStep';
import { useToday } from '@/lib/clock';
import { target } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

import { createdId } from './createdId';
import { EditorFrame } from './EditorFrame';
import { FaqSection, Intro, numbered, RewardSection } from './RequestSections';
import {
  type Availability,
  checkEditedWebinar,
  checkNewWebinar,
  needsFee,
  newWebinarForm,
  webinarBody,
  type WebinarForm,
  webinarFormOf,
} from './webinarRules';

const SUBMITTED = ' Your webinar request is submitted successfully with us!';

const detailTexts = {
  titlePlaceholder: 'Webinar title',
  descriptionHint: 'Provide a description about webinar which helps a user in purchasing the ticket',
};

/**
 * The last three keys are the values of `Availability`, so that a switch finds its label with
 * `texts[availability]`. Renaming a key here breaks that lookup.
 */
const newTexts = {
  ...detailTexts,
  header: 'New Webinar on Zoom',
  dayFormat: 'YYYY-MM-DD',
  feePlaceholder: 'Enter Webinar fee',
  free_for_premium_users: 'premium members for free and other users can purchase',
  only_for_premium_members: 'only premium members for free',
  available_for_all_users: 'all community members at webinar fees',
};

/**
 * What isn't overridden stays as in the new form, for example the label of
 * `available_for_all_users`.
 */
const editTexts = {
  ...newTexts,
  header: 'Edit Webinar',
  dayFormat: 'MMM D, YYYY',
  feePlaceholder: 'Enter webinar fee',
  free_for_premium_users: 'premium members and other users can purchase',
  only_for_premium_members: 'only for premium members for free',
};

/**
 * The switches appear in this order.
 */
const AVAILABILITIES: Availability[] = [
  'free_for_premium_users',
  'only_for_premium_members',
  'available_for_all_users',
];

type FieldsProps = { form: FormPart<WebinarForm>; isNew?: boolean; isStartLocked?: boolean };

/**
 * Turns the toggle into a plain boolean. The fields use it to show the switches and the editor to
 * read the record, so both must keep asking the same question.
 */
const useHasChoice = () => useAppSelector(({ communityMetadata }) => !!communityMetadata.toggles_for_events);

/**
 * The availability switches work like radio buttons: each ignores the value it is handed and sets
 * its own availability, so pressing the one that is on changes nothing. The fee field comes and
 * goes with `needsFee(values)`, which is evaluated on each render. The keys given to `at` tie a
 * part of the form to the field name.
 */
function WebinarFields({ form, isNew, isStartLocked = false }: FieldsProps) {
  const { values, change, at } = form;
  // A missing `isNew` counts as editing.
  const texts = isNew ? newTexts : editTexts;
  const showsAvailability = useHasChoice();
  const today = useToday();
  return (
    <EditorFrame
      form={form}
      isNew={isNew}
      texts={texts}
      intro={<Intro heading="Add webinar details" explains={isNew ? 'webinar on Zoom' : undefined} />}
    >
      <FormGroup title={numbered(2, 'Webinar timing')}>
        <View ref={at('day')}>
          <FieldLabel text="Start date" />
          <DateField
            label="Start date"
            placeholder="Select"
            format={texts.dayFormat}
            earliest={new Date(today)}
            disabled={isStartLocked}
            value={values.day}
            onChange={(day) => change({ day })}
          />
        </View>
        <View ref={at('time')}>
          <FieldLabel text="Start time" />
          <DateField
            label="Start time"
            placeholder="Select"
            mode="time"
            disabled={isStartLocked}
            value={values.time}
            onChange={(time) => change({ time })}
          />
        </View>
      </FormGroup>
      {showsAvailability && (
        <FormGroup>
          <View>
            <FieldLabel icon="people-outline" text="Make this webinar available to" />
            {AVAILABILITIES.map((availability) => (
              <SwitchRow
                key={availability}
                label={texts[availability]}
                value={values.availability === availability}
                onChange={() => change({ availability })}
              />
            ))}
          </View>
        </FormGroup>
      )}
      {needsFee(values) && (
        <FormGroup ref={at('fee')}>
          <NumberField
            label="Webinar fees"
            icon="cash-outline"
            placeholder={texts.feePlaceholder}
            {...form.pick('fee')}
          />
        </FormGroup>
      )}
      <RewardSection form={form} />
      <FormGroup ref={at('perks')}>
        <EntryList
          title="Webinar perks"
          icon="gift-outline"
          noun="Perk"
          addLabel="Add more Perks"
          blank=""
          entries={values.perks}
          onChange={(update) => change(({ perks }) => ({ perks: update(perks) }))}
        >
          {(perk, replace, name) => (
            <FormField label={name} placeholder="Add perk" multiline startsShort value={perk} onChangeText={replace} />
          )}
        </EntryList>
      </FormGroup>
      <FaqSection form={form} />
    </EditorFrame>
  );
}

export function NewWebinar() {
  const form = useForm({
    subject: 'Webinar',
    id: undefined,
    // The starting values are a shared constant, so they must not be mutated.
    load: () => newWebinarForm,
    check: (values) => checkNewWebinar(values),
    send: (values) => asPromise(accountApi.createWebinarRequest, webinarBody(values)),
    done(response) {
      // Has to come first: it throws if the response carries an error message instead of an id,
      // before any success is reported.
      const id = createdId(response, 'webinarID');
      const next = packageStep(response.is_redirection_needed_on_package_crud_page, {
        offeringType: offeringTypes.WEBINAR,
        offeringId: id,
        msg: SUBMITTED,
      });
      // With a package step the text already travels in `msg`, so it is returned as `ifLeft` and
      // not as `message`. Without one, the success screen gets the new id.
      if (next) return { ifLeft: SUBMITTED, next };
      return { message: SUBMITTED, next: target('WebinarCreationSuccess', { type: 'webinar', channelID: id }) };
    },
  });
  return <WebinarFields form={form} isNew />;
}

export function WebinarEditor({ record }: { record: WebinarRecord }) {
  // The request prefers `id` and falls back on `_id`. The package step below prefers `_id`, which
  // matters for a record that has both.
  const webinarID = record.id ?? record._id;
  // Computed outside `load` because the start lock below also needs its `storedStart`.
  const opened = webinarFormOf(record, useHasChoice());
  const form = useForm({
    subject: 'Webinar',
    id: webinarID,
    load: () => opened,
    check: (values) => checkEditedWebinar(values),
    // The same body as for a new webinar, plus the id that tells which one to change.
    send: (values) => asPromise(accountApi.editWebinarDetails, { ...webinarBody(values), webinarID }),
    done(response) {
      // An empty response counts as a failure. Throwing here keeps the success message from being
      // returned.
      if (!response) throw REQUEST_FAILED;
      const message = 'Webinar updated successfully!';
      // The flag is read from the record that was opened, whereas a new webinar takes it from the
      // response.
      const next = packageStep(record.is_redirection_needed_on_package_crud_page, {
        offeringId: record._id ?? webinarID,
        offeringType: offeringTypes.WEBINAR,
        shipIds: record.ship_ids,
        msg: 'Webinar Edited Successfully',
      });
      // Without a package step the user remains in the editor.
      return next ? { ifLeft: message, next } : { message, next: 'stay' };
    },
  });
  // A missing start can always be set, or the form could never be saved.
  return <WebinarFields form={form} isStartLocked={!record.isEditable && !!opened.storedStart} />;
}

import { useState } from 'react';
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
import { offeringTypes } from '@/config/app';
import { packageStep } from '@/features/selling/nextStep';
import { target } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

import { EditorFrame } from './EditorFrame';
import { FaqSection, Intro, numbered, RewardSection } from './RequestSections';
import { createdId, type OfferingForm, useOfferingForm } from './useOfferingForm';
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

const newTexts = {
  ...detailTexts,
  header: 'New Webinar on Zoom',
  dayFormat: 'YYYY-MM-DD',
  feePlaceholder: 'Enter Webinar fee',
  free_for_premium_users: 'premium members for free and other users can purchase',
  only_for_premium_members: 'only premium members for free',
  available_for_all_users: 'all community members at webinar fees',
};

const editTexts = {
  ...newTexts,
  header: 'Edit Webinar',
  dayFormat: 'MMM D, YYYY',
  feePlaceholder: 'Enter webinar fee',
  free_for_premium_users: 'premium members and other users can purchase',
  only_for_premium_members: 'only for premium members for free',
};

const AVAILABILITIES: Availability[] = [
  'free_for_premium_users',
  'only_for_premium_members',
  'available_for_all_users',
];

function WebinarFields({ form, isStartLocked = false }: { form: OfferingForm<WebinarForm>; isStartLocked?: boolean }) {
  const { values, change, isNew } = form;
  const texts = isNew ? newTexts : editTexts;
  const showsAvailability = useAppSelector(({ communityMetadata }) => !!communityMetadata.toggles_for_events);
  const [today] = useState(() => new Date());
  return (
    <EditorFrame
      form={form}
      texts={texts}
      intro={<Intro heading="Add webinar details" explains={isNew ? 'webinar on Zoom' : undefined} />}
    >
      <FormGroup title={numbered(2, 'Webinar timing')}>
        <View>
          <FieldLabel text="Start date" />
          <DateField
            label="Start date"
            placeholder="Select"
            format={texts.dayFormat}
            earliest={today}
            disabled={isStartLocked}
            value={values.day}
            onChange={(day) => change({ day, untouchedStart: null })}
          />
        </View>
        <View>
          <FieldLabel text="Start time" />
          <DateField
            label="Start time"
            placeholder="Select"
            mode="time"
            disabled={isStartLocked}
            value={values.time}
            onChange={(time) => change({ time, untouchedStart: null })}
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
        <FormGroup>
          <NumberField
            label="Webinar fees"
            icon="cash-outline"
            placeholder={texts.feePlaceholder}
            value={values.fee}
            onChange={(fee) => change({ fee })}
          />
        </FormGroup>
      )}
      <RewardSection form={form} />
      <FormGroup>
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
  const form = useOfferingForm({
    initial: newWebinarForm,
    isNew: true,
    check: checkNewWebinar,
    async send(values) {
      const response = await asPromise(accountApi.createWebinarRequest, webinarBody(values));
      const id = createdId(response, 'webinarID');
      const next = packageStep(response.is_redirection_needed_on_package_crud_page, {
        offeringType: offeringTypes.WEBINAR,
        offeringId: id,
        msg: SUBMITTED,
      });
      if (next) return { next };
      return { message: SUBMITTED, next: target('WebinarCreationSuccess', { type: 'webinar', channelID: id }) };
    },
  });
  return <WebinarFields form={form} />;
}

export function WebinarEditor({ record }: { record: WebinarRecord }) {
  const initial = webinarFormOf(record);
  const webinarID = record.id ?? record._id;
  const form = useOfferingForm({
    initial,
    isNew: false,
    check: checkEditedWebinar,
    async send(values) {
      const response = await asPromise(accountApi.editWebinarDetails, { ...webinarBody(values), webinarID });
      if (!response) throw REQUEST_FAILED;
      const next = packageStep(record.is_redirection_needed_on_package_crud_page, {
        offeringId: record._id ?? webinarID,
        offeringType: offeringTypes.WEBINAR,
        shipIds: record.ship_ids,
        msg: 'Webinar Edited Successfully',
      });
      return next ? { next } : { message: 'Webinar updated successfully!' };
    },
  });
  // A missing start can always be set, or the form could never be saved.
  return <WebinarFields form={form} isStartLocked={!record.isEditable && !!initial.untouchedStart} />;
}

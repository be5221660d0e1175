import { accountApi, asPromise } from '@/api';
import type { AutomationGroupRecord, AutomationKind } from '@/api/account/automationGroups';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { offeringTypes } from '@/config/app';
import { packageStep } from '@/features/selling/nextStep';
import { target } from '@/navigation/rootNavigation';

import {
  automationBody,
  type AutomationForm,
  automationFormOf,
  automationTexts,
  checkEditedAutomation,
  checkNewAutomation,
  newAutomationForm,
} from './automationRules';
import { EditorFrame, WithHint } from './EditorFrame';
import { OneTimePrice, RecurringPlans } from './plans/PlanEditor';
import { FaqSection, Intro, numbered, RewardSection } from './RequestSections';
import { createdId, type OfferingForm, useOfferingForm } from './useOfferingForm';

function AutomationFields({ kind, form }: { kind: AutomationKind; form: OfferingForm<AutomationForm> }) {
  const { values, change, isNew } = form;
  const texts = automationTexts(kind);
  const verb = isNew ? 'Add' : 'Edit';
  const prices = {
    noun: 'group' as const,
    pricing: values.pricing,
    onChange: (pricing: AutomationForm['pricing']) => change({ pricing }),
  };
  return (
    <EditorFrame
      form={form}
      texts={isNew ? { ...texts, header: texts.newHeader } : texts}
      intro={
        <Intro heading={`${verb} ${texts.noun} details`} explains={isNew ? texts.name.toLowerCase() : undefined} />
      }
    >
      {kind === 'whatsapp_chat' && (
        <>
          <WithHint hint="Provide a welcome message which will be sent to users as soon as new paid chat is created">
            <FormField
              label="Welcome message"
              placeholder="Welcome message"
              multiline
              value={values.welcomeMessage}
              onChangeText={(welcomeMessage) => change({ welcomeMessage })}
            />
          </WithHint>
          <WithHint hint="Provide a chat prefix for your chat to be named on whatsapp. Maximum 15 characters.">
            <FormField
              label="Chat prefix"
              placeholder="Chat prefix"
              maxLength={15}
              value={values.prefix}
              onChangeText={(prefix) => change({ prefix })}
            />
          </WithHint>
        </>
      )}
      <FormGroup title={numbered(2, `${isNew ? 'Create' : 'Edit'} subscription plan`)}>
        <RecurringPlans {...prices} hasShortLabels />
      </FormGroup>
      <FormGroup title={numbered(3, `${verb} One Time Price`)}>
        <OneTimePrice {...prices} isNoteLast />
      </FormGroup>
      <RewardSection form={form} />
      <FaqSection form={form} />
    </EditorFrame>
  );
}

export function NewAutomation({ type }: { type: AutomationKind }) {
  const form = useOfferingForm({
    initial: newAutomationForm,
    isNew: true,
    check: (values) => checkNewAutomation(values, type),
    async send(values) {
      const response = await asPromise(accountApi.createAutomationChannel, { ...automationBody(values), type });
      const channelID = createdId(response, 'channelID');
      const packages = packageStep(response.is_redirection_needed_on_package_crud_page, {
        offeringType: type,
        offeringId: channelID,
        msg: `Your automated ${automationTexts(type).name} request is submitted successfully with us!`,
      });
      return { next: packages ?? target('GroupCreationSuccess', { type, channelID }) };
    },
  });
  return <AutomationFields kind={type} form={form} />;
}

export function AutomationEditor({ record, type }: { record: AutomationGroupRecord; type?: AutomationKind }) {
  const kind = type ?? record.c_type;
  const isChat = kind === 'whatsapp_chat';
  const form = useOfferingForm({
    initial: automationFormOf(record),
    isNew: false,
    check: (values) => checkEditedAutomation(values, kind),
    async send(values) {
      const edit = isChat ? accountApi.editAutomationChat : accountApi.editAutomationChannel;
      await asPromise(edit, { ...automationBody(values), type, channelID: record._id });
      const next = packageStep(!isChat && record.is_redirection_needed_on_package_crud_page, {
        offeringId: record._id,
        // WhatsApp groups are sent as Telegram groups too.
        offeringType: kind === 'telegram_channel' ? offeringTypes.TELEGRAM_CHANNEL : offeringTypes.TELEGRAM_GROUP,
        shipIds: record.ship_ids ?? [],
        msg: 'Successfully Edited',
      });
      return next ? { next } : { message: 'Successfully edited' };
    },
  });
  return <AutomationFields kind={kind} form={form} />;
}

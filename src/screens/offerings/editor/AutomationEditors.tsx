import { accountApi, asPromise } from '@/api';
import type { AutomationGroupRecord, AutomationKind } from '@/api/account/automationGroups';
import { FormField } from '@/components/forms/FormField';
import { FormGroup } from '@/components/forms/FormGroup';
import { type FormPart, useForm } from '@/components/forms/useForm';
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
import { createdId } from './createdId';
import { EditorFrame, WithHint } from './EditorFrame';
import { OneTimePrice, RecurringPlans } from './plans/PlanEditor';
import { FaqSection, Intro, numbered, RewardSection } from './RequestSections';

type FieldsProps = { kind: AutomationKind; form: FormPart<AutomationForm>; isNew?: boolean };

function AutomationFields({ kind, form, isNew }: FieldsProps) {
  const { values, change, bind, at } = form;
  const texts = automationTexts(kind);
  const verb = isNew ? 'Add' : 'Edit';
  const prices = { noun: 'group' as const, pricing: values, onChange: change };
  return (
    <EditorFrame
      form={form}
      isNew={isNew}
      texts={isNew ? { ...texts, header: texts.newHeader } : texts}
      intro={
        <Intro heading={`${verb} ${texts.noun} details`} explains={isNew ? texts.name.toLowerCase() : undefined} />
      }
    >
      {kind === 'whatsapp_chat' && (
        <>
          <WithHint hint="Provide a welcome message which will be sent to users as soon as new paid chat is created">
            <FormField label="Welcome message" placeholder="Welcome message" multiline {...bind('welcomeMessage')} />
          </WithHint>
          <WithHint hint="Provide a chat prefix for your chat to be named on whatsapp. Maximum 15 characters.">
            <FormField label="Chat prefix" placeholder="Chat prefix" maxLength={15} {...bind('prefix')} />
          </WithHint>
        </>
      )}
      <FormGroup ref={at('plans')} title={numbered(2, `${isNew ? 'Create' : 'Edit'} subscription plan`)}>
        <RecurringPlans {...prices} hasShortLabels />
      </FormGroup>
      <FormGroup ref={at('oneTimePrice')} title={numbered(3, `${verb} One Time Price`)}>
        <OneTimePrice {...prices} isNoteLast />
      </FormGroup>
      <RewardSection form={form} />
      <FaqSection form={form} />
    </EditorFrame>
  );
}

export function NewAutomation({ type }: { type: AutomationKind }) {
  const { name } = automationTexts(type);
  const form = useForm({
    subject: name,
    id: undefined,
    load: () => newAutomationForm,
    check: (values) => checkNewAutomation(values, type),
    send: (values) => asPromise(accountApi.createAutomationChannel, { ...automationBody(values), type }),
    done(response) {
      const msg = `Your automated ${name} request is submitted successfully with us!`;
      const channelID = createdId(response, 'channelID');
      const packages = packageStep(response.is_redirection_needed_on_package_crud_page, {
        offeringType: type,
        offeringId: channelID,
        msg,
      });
      return { ifLeft: msg, next: packages ?? target('GroupCreationSuccess', { type, channelID }) };
    },
  });
  return <AutomationFields kind={type} form={form} isNew />;
}

export function AutomationEditor({ record, type }: { record: AutomationGroupRecord; type?: AutomationKind }) {
  const kind = type ?? record.c_type;
  const isChat = kind === 'whatsapp_chat';
  const form = useForm({
    subject: automationTexts(kind).name,
    id: record._id,
    load: () => automationFormOf(record),
    check: (values) => checkEditedAutomation(values, kind),
    send: (values) =>
      asPromise(isChat ? accountApi.editAutomationChat : accountApi.editAutomationChannel, {
        ...automationBody(values),
        type: isChat ? kind : type,
        channelID: record._id,
      }),
    done() {
      const message = 'Successfully edited';
      const next = packageStep(!isChat && record.is_redirection_needed_on_package_crud_page, {
        offeringId: record._id,
        // WhatsApp groups are sent as Telegram groups too.
        offeringType: kind === 'telegram_channel' ? offeringTypes.TELEGRAM_CHANNEL : offeringTypes.TELEGRAM_GROUP,
        shipIds: record.ship_ids ?? [],
        msg: 'Successfully Edited',
      });
      return next ? { ifLeft: message, next } : { message, next: 'stay' };
    },
  });
  return <AutomationFields kind={kind} form={form} />;
}

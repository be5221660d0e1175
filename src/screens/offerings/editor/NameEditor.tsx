import { View } from 'react-native';

import { asPromise } from '@/api';
import { Chip, ChipRow } from '@/components/buttons/Chip';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormGroup } from '@/components/forms/FormGroup';
import { NumberField } from '@/components/forms/NumberField';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { type FormPart, useForm } from '@/components/forms/useForm';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import type { NamedChat } from '@/navigation/params/offerings';

import { PaidChatEditor } from './ChatEditors';
import { type ChatKind, chatTexts, paidTexts } from './chatKinds';
import { checkNameForm, nameBody, type NameForm, nameFormOf, savedPrice } from './chatRules';
import { EditorFrame, WithHint } from './EditorFrame';
import { NothingToEdit } from './NothingToEdit';
import { PriceField } from './plans/PlanFields';

function LegacyPrice({ kind, form }: { kind: ChatKind; form: FormPart<NameForm> }) {
  const { periodLabel, periodHint, priceHint } = kind.nameEditor;
  return (
    <FormGroup>
      <View>
        <FieldLabel icon="calendar-outline" text={periodLabel} />
        <ChipRow>
          <Chip label="Monthly" selected />
        </ChipRow>
      </View>
      {periodHint && <Text style={textStyles.note}>{periodHint}</Text>}
      <WithHint hint={priceHint}>
        <PriceField label="Access price" {...form.pick('monthlyPrice')} />
      </WithHint>
      <WithHint
        hint={`Number of days a new subscriber can access your paid ${kind.name} for free. Default is 0 days. Maximum 30 days.`}
      >
        <NumberField label="Trial period" icon="gift-outline" placeholder="Set period" {...form.pick('trialDays')} />
      </WithHint>
    </FormGroup>
  );
}

function NameFields({ kind, channelID, initial }: { kind: ChatKind; channelID: string; initial: NameForm }) {
  const { edit, uploadLogo, descriptionHint, showsPaidSwitch } = kind.nameEditor;
  const form = useForm({
    subject: kind.title,
    id: channelID,
    load: () => initial,
    check: checkNameForm,
    send: (values) => asPromise(edit, nameBody(values, channelID)),
    done: (_reply, sent) => ({
      dialog: `Successfully updated ${kind.name}!`,
      button: 'OK',
      stored: { ...sent, ...savedPrice(sent) },
      next: 'stay',
    }),
  });
  const texts = { ...chatTexts(kind, 'Edit'), titlePlaceholder: 'Channel name', descriptionHint };
  return (
    <EditorFrame form={form} texts={texts} uploadLogo={uploadLogo}>
      {showsPaidSwitch && (
        <FormGroup>
          <SwitchRow
            icon="wallet-outline"
            label={paidTexts(kind).label}
            note="Group access type can not be changed"
            value={form.values.isPaid}
            disabled
            onChange={() => {}}
          />
        </FormGroup>
      )}
      {form.values.isPaid && <LegacyPrice kind={kind} form={form} />}
    </EditorFrame>
  );
}

/** Edits a free channel or group, or one at the legacy single price. */
export function NameEditor({ kind, chat }: { kind: ChatKind; chat: NamedChat | undefined }) {
  // Without the chat's data a save would erase its description and price.
  if (!chat?.channelData) return <NothingToEdit title={chatTexts(kind, 'Edit').header} />;
  const { channelID, channelName, channelImage, channelData: data } = chat;
  if (data.c_paid_flag && data.c_plan_zove) return <PaidChatEditor kind={kind} channelID={channelID} />;
  const initial = nameFormOf(channelName ?? data.name, channelImage ?? data.image, data);
  return <NameFields key={channelID} kind={kind} channelID={channelID} initial={initial} />;
}

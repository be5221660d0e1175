import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';

import type { LockedMessageRequest } from '@/api/account/lockedMessages';
import { Touchable } from '@/components/buttons/Touchable';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { Dropdown } from '@/components/forms/Dropdown';
import { useFormState } from '@/components/forms/edits';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormScreen } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useSheet } from '@/components/overlays/useSheet';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { RewardField } from '@/features/selling/RewardField';
import { showSnackbar } from '@/state/snackbar';

import { hosts } from '../attachments/hosts';
import { useAttachments } from '../attachments/useAttachments';
import { LabelledField, LockedContentField, TeaserField } from './contentFields';
import { checkForm, type MessageForm, type Mode, modes, periodOptions, requestOf } from './messageForm';

const QUESTION = 'What is a locked message?';
const ANSWER =
  'When you send a locked message, users will only be able to view the message once they pay the amount set by you for this message. \n\n' +
  ' Try creating one such message and share with your friends to see how it works!';

function Explanation() {
  const dialog = useSheet();
  return (
    <View>
      <Touchable label={QUESTION} onPress={dialog.open} style={styles.link}>
        <Ionicons name="information-circle-outline" size={20} color={themeColors.primary_color} />
        <Text style={styles.linkText}>{QUESTION}</Text>
      </Touchable>
      <CustomPortal visible={dialog.visible} hideDialog={dialog.close} mainText={ANSWER} doneText="OK" />
    </View>
  );
}

type Props = {
  mode: Mode;
  initial: MessageForm;
  /** A problem outside the form that prevents sending. It is checked first. */
  problem?: string;
  isSaving: boolean;
  onSubmit: (request: LockedMessageRequest) => void;
  /** Rendered above the explanation. */
  author?: ReactNode;
  /** Rendered below the explanation. */
  recipient?: ReactNode;
};

/** The form that sends or edits a locked message. `initial` is only read on mount. */
export function MessageEditor({ mode, initial, problem, isSaving, onSubmit, author, recipient }: Props) {
  const [opened] = useState(initial);
  const [form, setForm] = useFormState(initial);
  const set = (fields: Partial<MessageForm>) => setForm((old) => ({ ...old, ...fields }));
  const editor = useAttachments(hosts[mode], form.attachments, (change) =>
    setForm((old) => ({ ...old, attachments: change(old.attachments) })),
  );
  const lockedText = useRef<TextInput>(null);
  const { title } = modes[mode];

  function save() {
    const refusal = problem ?? checkForm(mode, form);
    if (refusal) showSnackbar(refusal);
    else onSubmit(requestOf(form));
  }

  return (
    <FormScreen title={title} onSave={save} isSaving={isSaving} isUploading={editor.isBusy}>
      {author}
      <Explanation />
      {recipient}
      <TeaserField value={form.teaser} onChangeText={(teaser) => set({ teaser })} />
      <LabelledField
        label="Unlock price"
        placeholder="Enter price to view content"
        keyboardType="numeric"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => lockedText.current?.focus()}
        value={form.price}
        onChangeText={(price) => set({ price })}
      />
      <LockedContentField
        innerRef={lockedText}
        editor={editor}
        value={form.text ?? ''}
        onChangeText={(text) => set({ text })}
      />
      <View>
        <FieldLabel text="Advanced settings" />
        <View style={styles.box}>
          <SwitchRow
            label="Expire message"
            note="Make this message unavailable for users to purchase after certain time period."
            value={form.expires}
            onChange={(expires) => set({ expires })}
          />
          {form.expires && (
            <>
              <View style={styles.period}>
                <Dropdown
                  label="Expiry Period"
                  options={periodOptions(mode, opened.period)}
                  hasSearch={false}
                  value={form.period}
                  onChange={(period) => set({ period })}
                />
                <Text style={textStyles.note}>Select a period after which user can not purchase this message.</Text>
              </View>
              <SwitchRow
                label="Make message public"
                note="Select this option only when you want others to see your message content for free after expiry period."
                value={form.becomesPublic}
                onChange={(becomesPublic) => set({ becomesPublic })}
              />
            </>
          )}
          <View style={styles.divider} />
          <RewardField cutKey="channels" reward={form.reward} onChange={(reward) => set({ reward })} />
        </View>
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', flexDirection: 'row', alignItems: 'center', gap: 8, marginVertical: -8 },
  linkText: { ...textStyles.note, color: themeColors.primary_color },
  box: { gap: 16, padding: 16, borderWidth: 1, borderRadius: 12, borderColor: palette.inputBorder },
  period: { gap: 8 },
  divider: { height: 1, backgroundColor: palette.seperator },
});

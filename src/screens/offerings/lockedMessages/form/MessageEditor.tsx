import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { Dropdown } from '@/components/forms/Dropdown';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormScreen } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import type { FormPart } from '@/components/forms/useForm';
import { useSheet } from '@/components/overlays/useSheet';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { RewardField } from '@/features/selling/RewardField';

import { hosts } from '../attachments/hosts';
import { useAttachments } from '../attachments/useAttachments';
import { LabelledField, LockedContentField, TeaserField } from './contentFields';
import { type MessageForm, type Mode, modes, periodOptions } from './messageForm';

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
  form: FormPart<MessageForm>;
  /** Rendered above the explanation. */
  author?: ReactNode;
  /** Rendered below the explanation. */
  recipient?: ReactNode;
};

/** The form that sends or edits a locked message. */
export function MessageEditor({ mode, form, author, recipient }: Props) {
  const { values, loaded, bind, pick } = form;
  const editor = useAttachments(hosts[mode], form);

  return (
    <FormScreen title={modes[mode].title} form={form} isUploading={editor.isBusy}>
      {author}
      <Explanation />
      {recipient}
      <TeaserField {...bind('teaser')} />
      <LabelledField
        label="Unlock price"
        placeholder="Enter price to view content"
        keyboardType="numeric"
        {...bind('price', 'text')}
      />
      <LockedContentField editor={editor} {...bind('text')} />
      <View>
        <FieldLabel text="Advanced settings" />
        <View style={styles.box}>
          <SwitchRow
            label="Expire message"
            note="Make this message unavailable for users to purchase after certain time period."
            {...pick('expires')}
          />
          {values.expires && (
            <>
              <View style={styles.period}>
                <Dropdown
                  label="Expiry Period"
                  options={periodOptions(mode, loaded.period)}
                  hasSearch={false}
                  {...pick('period')}
                />
                <Text style={textStyles.note}>Select a period after which user can not purchase this message.</Text>
                {mode === 'EditLockedMessage' && (
                  <Text style={textStyles.note}>The period starts anew each time you save.</Text>
                )}
              </View>
              <SwitchRow
                label="Make message public"
                note="Select this option only when you want others to see your message content for free after expiry period."
                {...pick('becomesPublic')}
              />
            </>
          )}
          <View style={styles.divider} />
          <View ref={form.at('reward')}>
            <RewardField cutKey="channels" reward={values.reward} onChange={pick('reward').onChange} />
          </View>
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

import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import { asPromise } from '@/api';
import { Touchable } from '@/components/buttons/Touchable';
import { FormScreen } from '@/components/forms/FormScreen';
import { firstProblem } from '@/components/forms/problems';
import { useForm } from '@/components/forms/useForm';
import { useBackKey } from '@/components/useBackKey';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { kinds, type OfferedKind } from '@/features/chats/kinds';
import { ActionButton } from '@/features/selling/ActionButton';
import { copyLink, shareUrl } from '@/features/selling/links';
import { SectionHeading } from '@/features/selling/Section';
import type { ChatRoutes, CreatedChat } from '@/navigation/params/chat';
import { openOverHome, target } from '@/navigation/rootNavigation';
import { showSnackbar } from '@/state/snackbar';

import { managing } from './managing';
import { ChatMissing } from './parts';

const VALUES = ['Public', 'Private'] as const;

type Value = (typeof VALUES)[number];
type Params = ChatRoutes['EditChannelSettings'];

type ChoiceProps = {
  title: string;
  options: Record<Value, { label: string; note?: string }>;
  value: Value;
  onChange: (value: Value) => void;
};

const Choice = ({ title, options, value, onChange }: ChoiceProps) => (
  <View style={styles.section}>
    <SectionHeading title={title} />
    <View role="radiogroup" aria-label={title} style={styles.options}>
      {VALUES.map((option) => {
        const { label, note } = options[option];
        const isChosen = option === value;
        return (
          <Touchable
            key={option}
            role="radio"
            aria-checked={isChosen}
            label={label}
            accessibilityHint={note}
            onPress={() => onChange(option)}
            style={[styles.option, isChosen && styles.chosen]}
          >
            <Ionicons
              name={isChosen ? 'radio-button-on' : 'radio-button-off'}
              size={22}
              color={isChosen ? themeColors.primary_color : palette.grayLight}
            />
            <View style={styles.texts}>
              <PlainText style={textStyles.label}>{label}</PlainText>
              {note ? <PlainText style={textStyles.note}>{note}</PlainText> : null}
            </View>
          </Touchable>
        );
      })}
    </View>
  </View>
);

function ChatLink({ kind: { name, title }, link }: { kind: OfferedKind; link: string }) {
  const url = `https://${link}`;
  const words = { title: `Join my ${name} on Zove`, message: `Use the link to join my ${name} on Zove:` };
  return (
    <View style={styles.section}>
      <SectionHeading title={`${title} Link`} />
      <PlainText selectable style={styles.link}>
        {link}
      </PlainText>
      <View style={styles.buttons}>
        <ActionButton icon="copy" label="COPY" onPress={() => void copyLink(url)} />
        <ActionButton icon="share-social" label="SHARE" onPress={() => void shareUrl(url, words)} />
      </View>
    </View>
  );
}

/** Opened from a chat's settings, or as the step after creating it. */
function VisibilityForm({ kind, params }: { kind: OfferedKind; params: NonNullable<Params> }) {
  const { name, title } = kind;
  const { channelID, urlText, urlIdentifier } = params;
  const isEdit = 'source' in params && params.source === 'Edit';
  const form = useForm({
    subject: 'Settings',
    id: channelID,
    load: () => ({
      viewFlag: params.viewFlag || 'Private',
      viewFlagPrivacy: ('viewFlagPrivacy' in params && params.viewFlagPrivacy) || 'Public',
    }),
    check: ({ viewFlag, viewFlagPrivacy }) =>
      firstProblem(
        [!VALUES.includes(viewFlag) && 'viewFlag', `Please select ${name} type`],
        [
          name === 'channel' && !VALUES.includes(viewFlagPrivacy) && 'viewFlagPrivacy',
          'Please select channel privacy type',
        ],
      ),
    send: (values) => asPromise(managing[name].edit, { updateType: 'updateviewflag', ...values, channelID }),
    done() {
      const dialog = `Successfully updated ${name} settings`;
      if (isEdit) return { dialog, button: 'OK', next: 'stay' };
      const { paidFlag = false, redirectionFlag } = params as Partial<CreatedChat>;
      const next = target(managing[name].firstSubscribersPicker, { channelID, paidFlag, redirectionFlag });
      return { ifLeft: dialog, next };
    },
  });
  useBackKey(useIsFocused() && !isEdit, openOverHome);

  // The settings of a new chat are always sent.
  const save = () => (isEdit && !form.isEdited ? showSnackbar('You have not changed any settings!') : form.save());

  return (
    <FormScreen title={`${title} Settings`} form={{ ...form, save }}>
      <Choice
        title={`${title} Type`}
        options={{
          Public: {
            label: `Public ${title}`,
            note: `Public ${name}s can be found in search or on your profile, anyone can join them.`,
          },
          Private: {
            label: `Private ${title}`,
            note: `Private ${name}s can be joined only via ${name} link. It will not appear in search results.`,
          },
        }}
        {...form.pick('viewFlag')}
      />
      <Choice
        title="Channel Privacy"
        options={{
          Public: { label: 'Show subscriber count to everyone' },
          Private: { label: 'Show subscriber count to only owner' },
        }}
        {...form.pick('viewFlagPrivacy')}
      />
      {urlText && urlIdentifier ? <ChatLink kind={kind} link={urlText + urlIdentifier} /> : null}
    </FormScreen>
  );
}

type Props = { route: { params: Params } };

const Screen = ({ kind, route: { params } }: Props & { kind: OfferedKind }) =>
  params?.channelID ? (
    <VisibilityForm key={params.channelID} kind={kind} params={params} />
  ) : (
    <ChatMissing title={`${kind.title} Settings`} />
  );

export const EditChannelSettings = ({ route }: Props) => <Screen kind={kinds.channel} route={route} />;
export const EditGroupSettings = ({ route }: Props) => <Screen kind={kinds.group} route={route} />;

const styles = StyleSheet.create({
  section: { gap: 8, marginBottom: 8 },
  options: { gap: 8 },
  option: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
  },
  chosen: { borderColor: themeColors.primary_color },
  texts: { flex: 1, gap: 2 },
  link: { ...textStyles.body, padding: 12, borderRadius: 12, overflow: 'hidden', backgroundColor: palette.itemSep },
  buttons: { flexDirection: 'row' },
});

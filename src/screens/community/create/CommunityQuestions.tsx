import { ScrollView, StyleSheet, View } from 'react-native';

import { GradientButton } from '@/components/buttons/GradientButton';
import { IconButton } from '@/components/buttons/IconButton';
import { DialogButton } from '@/components/dialogs/DialogButton';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { FormField } from '@/components/forms/FormField';
import { useSheet } from '@/components/overlays/useSheet';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { navigate, popTo } from '@/navigation/rootNavigation';
import { showSnackbar } from '@/state/snackbar';

import { DEFAULT_QUESTIONS, useDraft, warningsOf, writeDraft } from './draft';
import { BackRow, Sentence, Step } from './Step';

function Slot({ questions, slot }: { questions: string[]; slot: number }) {
  const warnings = warningsOf(questions, slot);
  const write = (text: string) => writeDraft({ questionSlots: questions.map((old, at) => (at === slot ? text : old)) });
  return (
    <View style={styles.slot}>
      <View style={styles.row}>
        <FormField
          multiline
          startsShort
          label={`Question ${slot + 1}`}
          placeholder="Add a question or leave it blank"
          value={questions[slot]}
          onChangeText={write}
          style={styles.field}
          {...(warnings.length > 0 && {
            textColor: palette.red,
            outlineColor: palette.red,
            activeOutlineColor: palette.red,
          })}
        />
        <IconButton
          icon="close-circle"
          label={`Clear question ${slot + 1}`}
          size={20}
          color={palette.hint}
          onPress={() => write('')}
        />
      </View>
      {warnings.map((warning) => (
        <Announced key={warning} style={styles.warning}>
          {warning}
        </Announced>
      ))}
    </View>
  );
}

export default function CommunityQuestions() {
  const { questionSlots: questions = DEFAULT_QUESTIONS } = useDraft();
  const { visible, open, close } = useSheet();
  const asked = questions.filter(Boolean);

  const next = () => (asked.length ? open() : showSnackbar('Please add at least one question'));

  function confirm() {
    writeDraft({ communityQuestions: questions });
    close();
    navigate('CommunityStartReady');
  }

  return (
    <Step
      top={<BackRow onBack={() => popTo('CommWhoCanJoin')} />}
      title="Member Onboarding Questions "
      subtitle={['Members joining your community will', 'have to answer these questions.']}
      footer={<GradientButton label="Next" disabled={false} onPress={next} />}
    >
      {questions.map((_, slot) => (
        <Slot key={slot} questions={questions} slot={slot} />
      ))}
      <Sentence parts={['You can edit or replace any existing', 'question to add a question of your own']} />
      <DialogFrame visible={visible} label="Verify Questions" onClose={close} dim={0.5} style={styles.dialog}>
        <ScrollView contentContainerStyle={styles.list}>
          <Text accessibilityRole="header" style={textStyles.heading}>
            Verify Questions
          </Text>
          {asked.map((question, index) => (
            <Text key={index} style={textStyles.body}>{`${index + 1}. ${question}`}</Text>
          ))}
        </ScrollView>
        <View style={styles.choices}>
          <DialogButton label="Cancel" color={palette.grayLight} onPress={close} style={styles.half} />
          <DialogButton label="Confirm" color={themeColors.primary_color} onPress={confirm} style={styles.half} />
        </View>
      </DialogFrame>
    </Step>
  );
}

const styles = StyleSheet.create({
  slot: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', marginRight: -12 },
  field: { flex: 1 },
  warning: { ...textStyles.note, color: palette.danger },
  dialog: { borderRadius: 16, backgroundColor: palette.pureWhite },
  list: { gap: 12, padding: 24 },
  choices: { flexDirection: 'row', minHeight: 56, borderTopWidth: 1, borderColor: palette.seperator },
  half: { flex: 1 },
});

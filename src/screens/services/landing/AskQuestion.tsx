/*
 * Asks the questions that go with a request for access and sends the answers. `AskQuestion` loads
 * the landing data, and `Questions` then holds the full list with its answers as a single form
 * value. Which questions appear is worked out again on each render, so an answer can reveal or
 * hide others.
 */
import { StyleSheet, View } from 'react-native';

import type { AccessQuestion } from '@/api/account/services';
import { ChoiceRow } from '@/components/forms/ChoiceRow';
import { FormLoader, FormScreen } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { look } from '../parts';
import { isAsked, withAnswers } from './accessRules';
import { useAccessRequest, useLanding } from './useLanding';

/**
 * Shared by the loader and the form, so title and background stay the same when one replaces the
 * other.
 */
const frame = { title: 'One to One Interaction', background: palette.grayVar3 };

function Questions({ questions }: { questions: AccessQuestion[] }) {
  const { lastAnswers, requestAccess } = useAccessRequest();
  const form = useForm({
    subject: 'Answers',
    id: 'only',
    // Starts from the last answers that the request hook holds, combined with the loaded
    // questions.
    load: () => ({ answered: withAnswers(questions, lastAnswers) }),
    // The landing shows the progress of the request, and its outcome.
    send: async ({ answered }) => requestAccess(answered),
    done: () => ({ ifLeft: 'Sent' }),
  });
  const { answered } = form.values;

  // Copies the list and the one changed question. `position` counts in the full list, hidden
  // questions included.
  const handleAnswer = (position: number, answer: string) =>
    form.change({ answered: answered.map((one, index) => (index === position ? { ...one, answer } : one)) });

  // The map runs over all questions and renders nothing for those not asked. Filtering first would
  // shift the positions, and `handleAnswer` would then change the wrong question.
  return (
    <FormScreen {...frame} form={form}>
      <Text style={textStyles.body}>Before we can process your request please answer the below questions:</Text>
      {answered.map(
        (question, position) =>
          isAsked(question, answered) && (
            <View key={position} role="radiogroup" aria-label={question.questions} style={[look.card, styles.card]}>
              <Text style={styles.question}>{question.questions}</Text>
              {question.options?.map((option) => (
                <ChoiceRow
                  key={option}
                  label={option}
                  checked={option === question.answer}
                  onPress={() => handleAnswer(position, option)}
                />
              ))}
            </View>
          ),
      )}
    </FormScreen>
  );
}

/**
 * Without questions from the backend the form opens with an empty list.
 */
export default function AskQuestion() {
  return (
    <FormLoader {...frame} query={useLanding()}>
      {({ providerAceesQns = [] }) => <Questions questions={providerAceesQns} />}
    </FormLoader>
  );
}

const styles = StyleSheet.create({
  card: { gap: 0, paddingBottom: 8 },
  question: { ...textStyles.label, ...fontStyles.CircularStdBold, marginBottom: 4 },
});

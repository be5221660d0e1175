import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { communityApi, failWith } from '@/api';
import type { KycField } from '@/api/community/kyc';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { DeadEnd } from '@/components/DeadEnd';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { FormScroll } from '@/components/forms/FormScroll';
import { useForm } from '@/components/forms/useForm';
import { showErrorToast } from '@/components/messages/toast';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { goBack } from '@/navigation/rootNavigation';
import { updateCachedSettings } from '@/state/cache';
import { WENT_WRONG } from '@/state/community/requests';
import { setKycDetails } from '@/state/slices/communityMetadata';
import { store } from '@/state/store';

import { KYCItem, Terms } from './KYCItem';
import { INK } from './parts';
import { answersOf, canConfirm, type Entries, type Entry, kindOf, problemOf, questionsOf } from './questions';

const TITLE = 'Tell us about yourself';

/** Returns the community that has them. */
async function sendAnswers(answers: ReturnType<typeof answersOf>) {
  const { community_id, created_by } = store.getState().community;
  const target = { offeringId: community_id ?? '', offeringType: 'community', creatorId: created_by ?? '' } as const;
  await communityApi.updateKYC({ ...target, ...answers }).catch((reason: unknown) => failWith(reason, WENT_WRONG));
  return community_id;
}

function Questions({ questions }: { questions: KycField[] }) {
  const form = useForm({
    subject: 'Your answers',
    id: 'only',
    staysInMemory: true,
    load: (): { entries: Entries; hasAccepted: boolean } => ({ entries: {}, hasAccepted: false }),
    check: ({ entries }) => problemOf(questions, entries),
    send: ({ entries }) => sendAnswers(answersOf(questions, entries)),
    done(community_id) {
      // The member may have entered another community, which has its own questions.
      if (store.getState().community.community_id === community_id) {
        store.dispatch(setKycDetails({}));
        void updateCachedSettings(() => ({ kyc_details: {} }));
      }
      return { ifLeft: 'Your answers are saved' };
    },
    showError: showErrorToast,
  });
  const { change, isBusy } = form;
  const { entries, hasAccepted } = form.values;
  const isReady = canConfirm(questions, entries, hasAccepted);

  const answer = (index: number, changes: Entry) =>
    change((now) => ({ entries: { ...now.entries, [index]: { ...now.entries[index], ...changes } } }));

  return (
    <View style={styles.page}>
      <IconButton icon="chevron-back" label="Back" size={28} color={INK} onPress={goBack} style={styles.back} />
      <FormScroll>
        <View style={styles.header}>
          <View style={styles.titles}>
            <Text role="heading" style={textStyles.title}>
              {TITLE}
            </Text>
            <Text style={textStyles.note}>
              Share a few more details about yourself so we can tailor your experience
            </Text>
          </View>
          <View aria-hidden style={styles.badge}>
            <Ionicons name="person" size={28} color={palette.pureWhite} />
          </View>
        </View>
        <DisabledWhile when={isBusy} style={styles.questions}>
          {questions.map((question, index) =>
            kindOf(question) === 'terms' ? (
              <Terms
                key={index}
                href={question.href}
                isAccepted={hasAccepted}
                onToggle={() => change({ hasAccepted: !hasAccepted })}
              />
            ) : (
              <KYCItem
                key={index}
                ref={form.at(`entries.${index}`)}
                innerRef={form.at(`entries.${index}.value`)}
                question={question}
                entry={entries[index]}
                onChange={(changes) => answer(index, changes)}
              />
            ),
          )}
        </DisabledWhile>
        <Touchable
          label="Confirm"
          aria-busy={isBusy}
          disabled={!isReady || isBusy}
          onPress={form.save}
          style={[styles.confirm, !isReady && styles.notReady]}
        >
          {isBusy ? (
            <ActivityIndicator color={palette.pureWhite} />
          ) : (
            <Text style={[textStyles.label, { color: isReady ? palette.pureWhite : palette.grayLight }]}>Confirm</Text>
          )}
        </Touchable>
      </FormScroll>
    </View>
  );
}

/** The community's onboarding questions. Answering them lifts the gate in front of the home. */
export default function KYC() {
  // Read once: a successful submit empties the store's copy.
  const [questions] = useState(() => questionsOf(store.getState().communityMetadata.kyc_details?.data));
  if (!questions) return <DeadEnd title={TITLE} text="There are no questions to answer right now." />;
  return <Questions questions={questions} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.pureWhite },
  back: { alignSelf: 'flex-start', marginTop: 4, marginLeft: 2 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: -12 },
  titles: { flex: 1, gap: 4 },
  badge: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: INK,
  },
  questions: { gap: 12 },
  confirm: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    opacity: 1,
    backgroundColor: INK,
  },
  notReady: { backgroundColor: palette.grayBase1 },
});

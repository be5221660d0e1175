import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ActivityIndicator, Keyboard, StyleSheet, Text, View } from 'react-native';

import { communityApi } from '@/api';
import type { KycField } from '@/api/community/kyc';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { DeadEnd } from '@/components/DeadEnd';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { useFormState } from '@/components/forms/edits';
import { FormScroll } from '@/components/forms/FormScroll';
import { showErrorToast } from '@/components/messages/toast';
import { useRequest } from '@/components/query/useRequest';
import { useWhenFocused } from '@/components/useWhenFocused';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { goBack } from '@/navigation/rootNavigation';
import { updateCachedSettings } from '@/state/cache';
import { setKycDetails } from '@/state/slices/communityMetadata';
import { store } from '@/state/store';

import { KYCItem, Terms } from './KYCItem';
import { INK } from './parts';
import { answersOf, canConfirm, type Entries, kindOf, problemOf, questionsOf } from './questions';

const TITLE = 'Tell us about yourself';

function Questions({ questions }: { questions: KycField[] }) {
  const [entries, setEntries] = useFormState<Entries>({});
  const [hasAccepted, setHasAccepted] = useState(false);
  const [isSending, run] = useRequest(() => showErrorToast('Something went wrong'));
  const [isLeaving, whenFocused] = useWhenFocused();
  const isBusy = isSending || isLeaving;
  const isReady = canConfirm(questions, entries, hasAccepted);

  function submit() {
    Keyboard.dismiss();
    const problem = problemOf(questions, entries);
    if (problem) return showErrorToast(problem);
    const { community_id, created_by } = store.getState().community;
    void run(async () => {
      await communityApi.updateKYC({
        offeringId: community_id ?? '',
        offeringType: 'community',
        creatorId: created_by ?? '',
        ...answersOf(questions, entries),
      });
      // The member may have entered another community, which has its own questions.
      if (store.getState().community.community_id === community_id) {
        store.dispatch(setKycDetails({}));
        await updateCachedSettings({ kyc_details: {} });
      }
      whenFocused(goBack);
    });
  }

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
                onToggle={() => setHasAccepted(!hasAccepted)}
              />
            ) : (
              <KYCItem
                key={index}
                question={question}
                entry={entries[index]}
                onChange={(change) => setEntries((all) => ({ ...all, [index]: { ...all[index], ...change } }))}
              />
            ),
          )}
        </DisabledWhile>
        <Touchable
          label="Confirm"
          aria-busy={isBusy}
          disabled={!isReady || isBusy}
          onPress={submit}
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

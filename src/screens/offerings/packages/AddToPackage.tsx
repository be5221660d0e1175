import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { asPromise, communityApi, orReadAgain } from '@/api';
import { Button } from '@/components/buttons/Button';
import { GradientButton } from '@/components/buttons/GradientButton';
import { DeadEnd } from '@/components/DeadEnd';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useForm } from '@/components/forms/useForm';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { Loader } from '@/components/query/Loader';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { useBackKey } from '@/components/useBackKey';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import type { ScreenProps } from '@/navigation/params';
import type { PackageStepParams } from '@/navigation/params/offerings';
import { showSnackbar } from '@/state/snackbar';
import { useAppSelector } from '@/state/store';

import { savedText, updateOf } from './packageRules';
import { PackageSelector } from './PackageSelector';
import { type Failure, usePackageList } from './usePackageList';

type Choice = { ticked: string[]; isPartOfPackage: boolean };

const TITLE = 'Offering settings';
const NOTE =
  'Note: An offering cannot be simultaneously part of a package and be available for single purchase. ' +
  'You can choose to sell them as a part of package or as a standalone item';

export default function AddToPackage({ route: { params } }: ScreenProps<'AddToPackage'>) {
  if (!params?.offeringId || !params.offeringType) return <DeadEnd title={TITLE} text="No offering was chosen." />;
  return <PackageSettings key={params.offeringId} {...params} />;
}

function PackageSettings({ offeringId, offeringType, shipIds, msg }: PackageStepParams) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const community_id = useAppSelector(({ community }) => community.community_id ?? '');
  const { list, isLoading, failure: listFailure, loadMore, loadAll } = usePackageList(community_id);
  const [held, setHeld] = useState(() => shipIds?.map(String) ?? []);
  // Without packages there is nothing to decide.
  const isSoldAlone = list?.packages.length === 0 && !list.hasNext && !held.length;
  const choiceOf = (values: Choice) => (isSoldAlone ? { ...values, isPartOfPackage: false } : values);
  const [refusal, setRefusal] = useState<string>();
  const [isSaved, setIsSaved] = useState(false);
  const form = useForm({
    subject: 'Packages',
    id: offeringId,
    load: () => ({ ticked: held, isPartOfPackage: true }),
    send(choice) {
      const update = updateOf({ ...choiceOf(choice), held, list });
      const offering = { offering_id: offeringId, offering_type: offeringType, community_id };
      // Any of these packages may hold the offering now.
      const hold = () => setHeld([...update.ship_ids_to_add, ...update.ship_ids_to_remove]);
      return orReadAgain(asPromise(communityApi.addToPackages, { ...offering, ...update }), hold);
    },
    done: (_reply, choice) => ({ ifLeft: savedText(choiceOf(choice)), next: () => setIsSaved(true) }),
    showError: setRefusal,
  });
  const { ticked, isPartOfPackage } = choiceOf(form.values);

  useEffect(() => {
    if (msg) showSnackbar(msg);
  }, [msg]);

  /** Closes the offering's editor too. */
  function leave() {
    form.restart(form.values);
    navigation.dispatch(StackActions.pop(2));
  }

  function update() {
    setRefusal(undefined);
    form.save();
  }

  /** A changed choice is a new request, not a retry. */
  const choose: typeof form.change = (changes) => {
    setRefusal(undefined);
    form.change(changes);
  };

  const isReady = !isPartOfPackage || (!!list && !isLoading);
  const isUndecided = isPartOfPackage && !ticked.length && !held.length;
  const failure = refusal ? { message: refusal, retry: update } : isPartOfPackage && listFailure;

  // The creator must decide, so there is no way back unless a request has failed.
  useBackKey(isFocused, () => (failure || isSaved) && leave());
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);

  return (
    <View style={styles.fill}>
      <CommunityScreenHeader title={TITLE} titleLeft hideBack />
      <DisabledWhile when={form.isBusy}>
        <ScrollView contentContainerStyle={styles.content}>
          <Text style={styles.note}>{NOTE}</Text>
          {!isSoldAlone && (
            <SwitchRow
              label="Add this offering to package/s"
              value={isPartOfPackage}
              onChange={(isOn) => choose({ isPartOfPackage: isOn })}
            />
          )}
          {isPartOfPackage ? (
            <>
              {!!list?.packages.length && (
                <DisabledWhile when={isLoading} style={null}>
                  <PackageSelector
                    list={list}
                    ticked={ticked}
                    onChange={(ids) => choose({ ticked: ids })}
                    // A package that isn't the creator's to list keeps the offering.
                    onTickAll={() =>
                      loadAll((ids) => choose((old) => ({ ticked: [...new Set([...old.ticked, ...ids])] })))
                    }
                    onShowMore={loadMore}
                  />
                </DisabledWhile>
              )}
              {isLoading && <Loader />}
            </>
          ) : (
            <Text style={textStyles.body}>This offering will be available individually for users to purchase.</Text>
          )}
        </ScrollView>
      </DisabledWhile>
      <BelowSnackbar style={styles.footer}>
        {failure && <FailureBox {...failure} onLeave={leave} />}
        {isReady && isUndecided && (
          <Text style={styles.hint}>Select a package, or turn the switch off to sell this offering on its own.</Text>
        )}
        {!refusal && (
          <GradientButton
            label={isPartOfPackage ? 'Add to packages ' : 'Confirm Settings '}
            disabled={!isReady || isUndecided || isSaved}
            busy={form.isBusy}
            onPress={update}
          />
        )}
      </BelowSnackbar>
      <CustomPortal
        visible={isSaved}
        hideDialog={leave}
        mainText={savedText({ ticked, isPartOfPackage })}
        doneText="OK"
        addToPackage
        isToggleOn={isPartOfPackage}
      />
    </View>
  );
}

const FailureBox = ({ message, retry, onLeave }: Failure & { onLeave: () => void }) => (
  <>
    <Announced style={styles.problem}>{message}</Announced>
    <View style={styles.choices}>
      <View style={styles.fill}>
        <Button label="Leave" white onPress={onLeave} />
      </View>
      <View style={styles.fill}>
        <Button label="Try again" onPress={retry} />
      </View>
    </View>
  </>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: 16, padding: 16 },
  note: { ...textStyles.note, padding: 12, overflow: 'hidden', borderRadius: 12, backgroundColor: palette.itemSep },
  footer: { gap: 12, paddingHorizontal: 16, paddingVertical: 12, borderTopWidth: 1, borderColor: palette.seperator },
  hint: { ...textStyles.note, textAlign: 'center' },
  problem: { ...textStyles.body, textAlign: 'center', color: palette.danger },
  choices: { flexDirection: 'row', gap: 12 },
});

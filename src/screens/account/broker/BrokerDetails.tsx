import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise, isUnanswered, ownMessage, REQUEST_FAILED, resultOf } from '@/api';
import { Button } from '@/components/buttons/Button';
import { Dropdown } from '@/components/forms/Dropdown';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormField } from '@/components/forms/FormField';
import { oncePerVisit } from '@/components/forms/FormScreen';
import { FormScroll } from '@/components/forms/FormScroll';
import { firstBlank, firstProblem, problemAt } from '@/components/forms/problems';
import { useForm } from '@/components/forms/useForm';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { NoContent } from '@/components/query/NoContent';
import { QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { announce } from '@/platform/screenReader';
import { updateCachedSettings } from '@/state/cache';
import { openMasterSubscriptionURL } from '@/state/links/salesPage';
import { setHasMasterPackage } from '@/state/slices/communityMetadata';
import { store } from '@/state/store';

import { OpenAccount } from './OpenAccount';

const NOT_AFFILIATED = 'Brokerage ID is not yet affiliated with us or you are not actively using it. ';

/** Rejects if the id isn't affiliated. */
async function checkId(broker: string, code: string) {
  const result = await resultOf(accountApi.validateBrokerAffiliate, { broker, code });
  if (isUnanswered(result)) throw { message: ownMessage(result, REQUEST_FAILED) };
  const { status, data } = result;
  if (status !== 200 || (data?.data ?? data)?.is_valid !== true) throw problemAt('code', NOT_AFFILIATED);
}

const VALID = 'Congrats! Your code is valid, you can check premium section now to access courses.';

type Values = { picked?: string; code: string };

const Or = () => (
  <Text aria-hidden style={styles.or}>
    ----------or----------
  </Text>
);

/** Grants the master package to a member whose brokerage account was opened through the community's link. */
export default function BrokerDetails() {
  const query = useQuery({
    queryKey: ['brokerStatus'],
    queryFn: async () => {
      const body = await asPromise(accountApi.getBrokerAffiliateStatus, {});
      return (body.data ?? body).trader_details ?? {};
    },
    ...oncePerVisit,
  });
  const brokers = query.data?.broker_details ?? [];
  const brokerOf = ({ picked }: Values) => picked ?? brokers[0]?.value;
  const [isValid, setIsValid] = useState(false);
  const form = useForm({
    subject: 'Brokerage ID',
    id: 'only',
    staysInMemory: true,
    load: (): Values => ({ code: '' }),
    check: (values) =>
      firstProblem<Values>(
        [!brokerOf(values) && 'picked', 'Please select broker!'],
        [firstBlank(values, 'code'), 'Please enter broker id!'],
      ),
    send: (values) => checkId(brokerOf(values) ?? '', values.code),
    done() {
      store.dispatch(setHasMasterPackage(true));
      void updateCachedSettings(() => ({ user_purchased_master_package: true }));
      setIsValid(true);
      announce(VALID);
      return { ifLeft: 'Your brokerage ID is valid', next: 'stay' };
    },
  });

  return (
    <View style={styles.page}>
      <ScreenHeader
        showCheckButton={!isValid && !form.isBusy}
        showLoader={!isValid && form.isBusy}
        onSubmit={form.save}
      />
      {isValid ? (
        <View role="alert" style={styles.congratulation}>
          <NoContent icon="ribbon-outline" subText={VALID} />
        </View>
      ) : (
        <QueryView query={query}>
          {(details) => (
            <FormScroll>
              <Text style={textStyles.body}>
                Using our link if you have open your Demat account then please fill the following details to get access
                of videos.
              </Text>
              <View>
                <FieldLabel text="① Broker Name." />
                {brokers.length > 0 && (
                  <Dropdown
                    label="Broker"
                    placeholder="Broker"
                    options={brokers}
                    value={brokerOf(form.values)}
                    // The first one is shown without a choice.
                    onChange={(value) => form.change({ picked: value === brokers[0]?.value ? undefined : value })}
                  />
                )}
              </View>
              <View>
                <FieldLabel text="② Your unique brokerage id." />
                <FormField
                  label="Brokerage id"
                  placeholder="Brokerage id"
                  autoCapitalize="none"
                  autoCorrect={false}
                  {...form.bind('code')}
                  onSubmitEditing={form.save}
                />
              </View>
              <Or />
              <Button label="Purchase Now" onPress={() => void openMasterSubscriptionURL()} />
              <Or />
              <OpenAccount {...details} />
            </FormScroll>
          )}
        </QueryView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.pureWhite },
  congratulation: { flex: 1, justifyContent: 'center' },
  or: { ...textStyles.note, textAlign: 'center' },
});

import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { accountApi, asPromise, isUnanswered, REQUEST_FAILED, resultOf } from '@/api';
import { Button } from '@/components/buttons/Button';
import { Dropdown } from '@/components/forms/Dropdown';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormField } from '@/components/forms/FormField';
import { oncePerVisit } from '@/components/forms/FormScreen';
import { FormScroll } from '@/components/forms/FormScroll';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { NoContent } from '@/components/query/NoContent';
import { QueryView } from '@/components/query/QueryView';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { session } from '@/state/auth/session';
import { updateCachedSettings } from '@/state/cache';
import { openMasterSubscriptionURL } from '@/state/links/salesPage';
import { setHasMasterPackage } from '@/state/slices/communityMetadata';
import { showSnackbar } from '@/state/snackbar';
import { store } from '@/state/store';

import { OpenAccount } from './OpenAccount';

const NOT_AFFILIATED = 'Brokerage ID is not yet affiliated with us or you are not actively using it. ';

async function grantMasterPackage() {
  store.dispatch(setHasMasterPackage(true));
  await updateCachedSettings({ user_purchased_master_package: true });
}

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
  const [picked, setPicked] = useState<string>();
  const [code, setCode] = useState('');
  const [isValid, setIsValid] = useState(false);
  const [isChecking, run] = useRequest(showSnackbar);
  const brokers = query.data?.broker_details ?? [];
  const broker = picked ?? brokers[0]?.value;

  function check() {
    Keyboard.dismiss();
    if (!broker) return showSnackbar('Please select broker!');
    if (!code.trim()) return showSnackbar('Please enter broker id!');
    void run(async () => {
      const startSession = session.get();
      const result = await resultOf(accountApi.validateBrokerAffiliate, { broker, code });
      if (isUnanswered(result) || session.get() !== startSession) return REQUEST_FAILED;
      const { status, data } = result;
      if (status !== 200 || (data?.data ?? data)?.is_valid !== true) return NOT_AFFILIATED;
      await grantMasterPackage();
      setIsValid(true);
    });
  }

  return (
    <View style={styles.page}>
      <ScreenHeader showCheckButton={!isValid && !isChecking} showLoader={!isValid && isChecking} onSubmit={check} />
      {isValid ? (
        <View role="alert" style={styles.congratulation}>
          <NoContent
            icon="ribbon-outline"
            subText="Congrats! Your code is valid, you can check premium section now to access courses."
          />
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
                  <Dropdown label="Broker" placeholder="Broker" options={brokers} value={broker} onChange={setPicked} />
                )}
              </View>
              <View>
                <FieldLabel text="② Your unique brokerage id." />
                <FormField
                  label="Brokerage id"
                  placeholder="Brokerage id"
                  autoCapitalize="none"
                  autoCorrect={false}
                  value={code}
                  onChangeText={setCode}
                  onSubmitEditing={check}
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

import { type RouteProp, useRoute } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { REQUEST_FAILED } from '@/api';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { SearchField } from '@/components/forms/SearchField';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { Loader } from '@/components/query/Loader';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { phoneDigits } from '@/lib/format/typedText';
import type { CreatorRoutes } from '@/navigation/params/creator';

import { searches } from './kinds';
import { ListSection, NoOffering, pageStyles } from './parts';

/** Finds one subscriber or buyer of an offering by phone number. The route's name picks the kind. */
export default function BuyerSearch() {
  const { name, params } = useRoute<RouteProp<CreatorRoutes, keyof typeof searches>>();
  const { title, hint, find } = searches[name];
  const [mobile, setMobile] = useState('');
  const [isDismissed, setIsDismissed] = useState(false);
  // A mutation reports only its latest call, so an older response can't replace a newer one.
  const search = useMutation({ mutationFn: find, gcTime: 0 });
  if (!params?.channelID) return <NoOffering title={title} />;

  const { channelID, channelType, automationType } = params;
  const { found, problem = search.isError ? REQUEST_FAILED : '' } = search.data ?? {};

  function submit() {
    setIsDismissed(false);
    search.mutate({ mobile: phoneDigits(mobile), channelID, channelType, automationType });
  }

  return (
    <View style={pageStyles.screen}>
      <ScreenHeader title={title} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={pageStyles.content}>
        <View style={styles.field}>
          {/* The default keyboard, because the phone pad of iOS has no submit key. */}
          <SearchField
            placeholder="Search phone number"
            value={mobile}
            onChangeText={setMobile}
            onSubmitEditing={submit}
          />
          <Text style={textStyles.note}>{hint}</Text>
        </View>
        {search.isPending && <Loader />}
        {found && <ListSection heading="User Detail" rows={[{ id: 'user', lines: found.user }]} />}
        {found?.subscriptions && <ListSection heading="List of subscriptions" rows={found.subscriptions} />}
      </ScrollView>
      <CustomPortal
        visible={!!problem && !isDismissed}
        mainText={problem}
        doneText="OK"
        hideDialog={() => setIsDismissed(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ field: { gap: 8 } });

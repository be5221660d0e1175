import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import type { ReceivedTip } from '@/api/account/tips';
import { byRowCount } from '@/api/paging';
import { Touchable } from '@/components/buttons/Touchable';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import type { IconName } from '@/components/icons';
import { LoadMoreList } from '@/components/lists/LoadMoreList';
import { useSheet } from '@/components/overlays/useSheet';
import { Loader } from '@/components/query/Loader';
import { usePagedQuery } from '@/components/query/usePagedQuery';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { rupees } from '@/features/selling/prices';
import { formatDateTime } from '@/lib/format/time';
import { push } from '@/navigation/rootNavigation';

import { senderOf } from './tips';

const Line = ({ icon, text, color = palette.grayLight }: { icon: IconName; text: string; color?: string }) => (
  <View style={styles.line}>
    <Ionicons aria-hidden name={icon} size={18} color={color} />
    <Text numberOfLines={1} style={[styles.lineText, { color }]}>
      {text}
    </Text>
  </View>
);

function TipCard({ tip, onShowMessage }: { tip: ReceivedTip; onShowMessage: (text: string) => void }) {
  const { tip_message: message } = tip;
  const userID = senderOf(tip);
  const title = tip.is_tip_anonymous ? 'Anonymous' : 'Received';
  const amount = rupees(tip.tip_amount);
  const time = formatDateTime(tip.created_at);
  const facts = (
    <>
      <View style={styles.line}>
        <Ionicons aria-hidden name="ribbon" size={18} color={palette.gold} />
        <Text style={styles.title}>{title}</Text>
        <Text style={textStyles.heading}>{amount}</Text>
      </View>
      <Line icon="calendar-outline" text={time} />
      {userID ? <Line icon="person-outline" text="View user" color={themeColors.primary_color} /> : null}
    </>
  );
  return (
    <View testID="gift" style={styles.card}>
      {userID ? (
        <Touchable
          label={`${title} ${amount}, ${time}, View user`}
          onPress={() => push('Profile', { userID })}
          style={styles.facts}
        >
          {facts}
        </Touchable>
      ) : (
        <View accessible style={styles.facts}>
          {facts}
        </View>
      )}
      {message ? (
        <Touchable label="View message" onPress={() => onShowMessage(message)} style={styles.message}>
          <Line icon="chatbubble-outline" text="View message" color={themeColors.primary_color} />
        </Touchable>
      ) : null}
    </View>
  );
}

export default function ListsReceivedTips() {
  const query = usePagedQuery({
    queryKey: ['receivedTips'],
    queryFn: ({ pageParam }) => asPromise(accountApi.fetchUserReceivedTips, { currentLength: pageParam }),
    initialPageParam: 0,
    getNextPageParam: byRowCount(),
    rowsOf: (page: ReceivedTip[]) => page,
    gcTime: 0,
  });
  const dialog = useSheet();
  const [message, setMessage] = useState('');

  function showMessage(text: string) {
    setMessage(text);
    dialog.open();
  }

  return (
    <View style={styles.page}>
      <ScreenHeader title="Received Gifts" />
      <LoadMoreList
        query={query}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item }) => <TipCard tip={item} onShowMessage={showMessage} />}
        estimatedItemSize={150}
        loading={<Loader />}
        empty={{ icon: 'gift-outline', subText: 'No gift received' }}
        contentContainerStyle={styles.list}
      />
      <CustomPortal visible={dialog.visible} hideDialog={dialog.close} mainText={message} doneText="OK" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.blueBackground },
  list: { paddingTop: 12, paddingBottom: 12 },
  card: { marginHorizontal: 16, marginVertical: 4, borderRadius: 12, backgroundColor: palette.pureWhite },
  facts: { gap: 8, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  lineText: { ...textStyles.note, flex: 1 },
  title: { ...textStyles.label, flex: 1 },
  message: { justifyContent: 'center', paddingHorizontal: 16, borderTopWidth: 1, borderColor: palette.seperator },
});

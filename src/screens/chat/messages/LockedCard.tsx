import Ionicons from '@expo/vector-icons/Ionicons';
import { lazy, Suspense, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useWindowWidth } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { navigate } from '@/navigation/rootNavigation';
import { isOwnPage } from '@/platform/address';
import { isIoS } from '@/platform/os';
import { isShop, openSalesPage } from '@/state/links/salesPage';

import { useConversation } from '../conversation/context';
import { FRAME, menuAround, RowButton, useRow } from './row';

const CustomPortal = lazy(async () => ({ default: (await import('@/components/dialogs/CustomPortal')).CustomPortal }));

const notOnIphones = (place: string) =>
  `Locked message is sent to the ${place}. This message can only be viewed on android devices or web browsers`;

/** Card that opens a paid message. On iOS it can only be viewed on its web page. */
export function LockedCard() {
  const { kind } = useConversation();
  const { message, isOwn, theme } = useRow();
  const { dorveskPayPerViewMsgID: messageID, urlToSet } = message;
  const [isExplaining, setIsExplaining] = useState(false);

  function unlock() {
    if (!isIoS) return messageID && navigate('SingleLockedMessage', { messageID });
    // A member can send such a card with a URL of his own.
    if (urlToSet) void openSalesPage(isOwnPage(urlToSet) || isShop(urlToSet) ? urlToSet : '');
    else setIsExplaining(true);
  }

  return (
    <>
      <RowButton
        aria-label="Click 👆 to unlock"
        onPress={unlock}
        style={[styles.panel, { width: theme.bubbleWidth - 2 * FRAME }]}
      >
        <Ionicons name="lock-closed" size={isOwn ? 52 : 44} color={palette.pureWhite} />
        <View style={styles.button}>
          <Text style={styles.label}>Click 👆 to unlock</Text>
        </View>
      </RowButton>
      {isExplaining && (
        <Suspense>
          <CustomPortal
            visible
            mainText={notOnIphones(kind.name)}
            doneText="OK"
            hideDialog={() => setIsExplaining(false)}
          />
        </Suspense>
      )}
    </>
  );
}

/** Replaces `LockedCard` in direct chats on iOS. */
export const LockedBanner = () => (
  <View {...menuAround(useRow().openMenu)} style={[styles.banner, { width: useWindowWidth() * 0.75 }]}>
    <Text style={styles.label}>{`🔔🔔 ${notOnIphones('chat')}`}</Text>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    minHeight: 168,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    borderRadius: 12,
    backgroundColor: palette.ownControl,
  },
  button: { paddingHorizontal: 20, paddingVertical: 12, borderRadius: 22, backgroundColor: palette.black },
  label: { ...fontStyles.CircularStdMedium, fontSize: 15, lineHeight: 20, color: palette.pureWhite },
  banner: { padding: 12, borderRadius: 12, backgroundColor: palette.lockedBanner },
});

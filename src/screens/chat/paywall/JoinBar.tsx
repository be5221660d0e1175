import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';

import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { kindOf } from '@/features/chats/kinds';
import type { ChatChannel } from '@/platform/chat/client';
import { showSnackbar } from '@/state/snackbar';

import { joinChat } from '../actions';
import { useRole } from '../role';

const color = themeColors.primary_color;

/** Lets a non-member join a free chat. Stays mounted after joining, so its dialog outlives the bar. */
export function JoinBar({ channel }: { channel: ChatChannel }) {
  const { isMember } = useRole(channel);
  const [isBusy, run] = useRequest(showSnackbar);
  const [hasJoined, setHasJoined] = useState(false);
  const join = () =>
    void run(
      () => joinChat(channel),
      (isAllowed) => (isAllowed ? setHasJoined(true) : showSnackbar('Not allowed!')),
    );

  return (
    <>
      {!isMember && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="JOIN"
          accessibilityState={{ busy: isBusy }}
          onPress={join}
          style={({ pressed }) => [styles.bar, pressed && styles.pressed]}
        >
          {isBusy ? <ActivityIndicator color={color} /> : <Ionicons name="log-in-outline" size={20} color={color} />}
          <Text style={styles.label}>JOIN</Text>
        </Pressable>
      )}
      {hasJoined && (
        <CustomPortal
          visible
          mainText={`Successfully added to the ${kindOf(channel.type).name}`}
          doneText="OK"
          hideDialog={() => setHasJoined(false)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 50,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: palette.seperator,
    backgroundColor: palette.pureWhite,
  },
  pressed: { backgroundColor: palette.itemSep },
  label: { ...fontStyles.CircularStdBold, fontSize: 16, letterSpacing: 0.5, color },
});

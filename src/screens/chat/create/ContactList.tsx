import { ActivityIndicator, FlatList, Pressable, StyleSheet, Text as PlainText, View } from 'react-native';

import type { ContactEntry } from '@/api/account/contacts';
import { IconButton } from '@/components/buttons/IconButton';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { navigate } from '@/navigation/rootNavigation';
import { getContactList, useMemberContacts } from '@/state/contacts/contactList';
import { showSnackbar } from '@/state/snackbar';

import { ChatPicture } from '../look/ChatPicture';
import { NameWithBadge } from '../look/NameWithBadge';

const ContactRow = ({ displayName, verified, dorveskID, dorveskUserFullName, dorveskPic }: ContactEntry) => (
  <Pressable
    accessibilityRole="button"
    onPress={() =>
      navigate('DirectChat', { userID: dorveskID, channelName: dorveskUserFullName, channelImage: dorveskPic })
    }
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View aria-hidden>
      <ChatPicture uri={dorveskPic} name={displayName || ' '} size={45} />
    </View>
    <View style={styles.lines}>
      <NameWithBadge name={displayName ?? ''} verified={verified} />
      <PlainText numberOfLines={1} style={styles.account}>{`On Zove as ${dorveskUserFullName ?? ''}`}</PlainText>
    </View>
  </Pressable>
);

/** Phone contacts who have an account. Renders nothing if there are none. */
export function ContactList() {
  const { data: contacts } = useMemberContacts();
  const [isBusy, run] = useRequest(showSnackbar);
  if (!contacts?.length) return null;
  const refresh = () =>
    run(async () => {
      if (!(await getContactList(true))) throw new Error("The contacts can't be read");
    });
  return (
    <View>
      <View style={styles.bar}>
        <Text accessibilityRole="header" style={styles.title}>
          Message your contacts directly
        </Text>
        <IconButton
          icon={isBusy ? <ActivityIndicator color={palette.grayLight} /> : 'refresh'}
          label="Refresh contacts"
          size={20}
          color={palette.grayLight}
          onPress={() => void refresh()}
        />
      </View>
      <FlatList
        data={contacts}
        keyExtractor={({ phonenumber }) => phonenumber}
        renderItem={({ item }) => <ContactRow {...item} />}
        initialNumToRender={20}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingRight: 4,
    backgroundColor: palette.itemSep,
  },
  title: { ...fontStyles.CircularStdMedium, flex: 1, fontSize: 14, color: palette.grayLight },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  pressed: { backgroundColor: palette.itemSep },
  lines: { flex: 1, gap: 2 },
  account: { fontSize: 14, color: palette.hint },
});

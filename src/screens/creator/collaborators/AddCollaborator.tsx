import Ionicons from '@expo/vector-icons/Ionicons';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';

import type { ContactEntry } from '@/api/account/contacts';
import { Touchable } from '@/components/buttons/Touchable';
import { SearchField } from '@/components/forms/SearchField';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { VirtualList } from '@/components/lists/VirtualList';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { PERSON_ROW_HEIGHT, PersonRow } from '@/features/people/PersonRow';
import { searchable } from '@/lib/format/searchable';
import type { CreatorRoutes } from '@/navigation/params/creator';
import { navigate } from '@/navigation/rootNavigation';
import { useMemberContacts } from '@/state/contacts/contactList';

import { Divider, Heading, RecentCollaborators } from './RecentCollaborators';

const goToVerifyCollab = (contact?: ContactEntry) =>
  navigate('AddCollabNumberScreen', { name: contact?.displayName ?? null, number: contact?.phonenumber ?? null });

const ContactRow = ({
  contact,
  isChosen,
  onPress,
}: {
  contact: ContactEntry;
  isChosen: boolean;
  onPress: () => void;
}) => (
  <PersonRow
    person={{
      id: contact.phonenumber,
      name: contact.displayName ?? undefined,
      picture: contact.dorveskPic,
      note: `On Zove as ${contact.dorveskUserFullName ?? ''}`,
    }}
    role="radio"
    isChecked={isChosen}
    mark={
      <Ionicons
        name={isChosen ? 'radio-button-on' : 'radio-button-off'}
        size={24}
        color={isChosen ? themeColors.primary_color : palette.hint}
      />
    }
    onPress={onPress}
  />
);

export default function AddCollaborator() {
  const { channelID = null, channelType = null } = useRoute<RouteProp<CreatorRoutes, 'AddCollaborator'>>().params ?? {};
  const { data: contacts = [] } = useMemberContacts();
  const [search, setSearch] = useState('');
  const [chosen, setChosen] = useState<ContactEntry>();
  const wanted = searchable(search);
  const shown = wanted
    ? contacts.filter(({ displayName }) => searchable(displayName ?? '').includes(wanted))
    : contacts;

  function handleSearch(text: string) {
    setSearch(text);
    if (!text) Keyboard.dismiss();
  }

  const header = (
    <View>
      <RecentCollaborators offeringId={channelID} offeringType={channelType} />
      <Touchable highlight label="Add a new collaborator" onPress={() => goToVerifyCollab()} style={styles.add}>
        <View style={styles.disc}>
          <Ionicons name="person-add" size={22} color={palette.pureWhite} />
        </View>
        <Text style={textStyles.label}>Add a new collaborator</Text>
      </Touchable>
      <Divider />
      {shown.length > 0 && <Heading text="Contacts" />}
    </View>
  );

  return (
    <View style={styles.page}>
      <ScreenHeader title="Select Collaborator" showCheckButton onSubmit={() => goToVerifyCollab(chosen)} />
      {contacts.length > 0 && (
        <SearchField
          placeholder="Search by contact name"
          value={search}
          onChangeText={handleSearch}
          style={styles.search}
        />
      )}
      <VirtualList
        data={shown}
        extraData={chosen}
        keyExtractor={({ phonenumber }) => phonenumber}
        renderItem={({ item }) => (
          <ContactRow
            contact={item}
            isChosen={item.phonenumber === chosen?.phonenumber}
            onPress={() => setChosen(item)}
          />
        )}
        estimatedItemSize={PERSON_ROW_HEIGHT}
        recycleItems
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={header}
        style={styles.page}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.pureWhite },
  search: { margin: 16, marginBottom: 4 },
  add: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  disc: { padding: 14, borderRadius: 26, backgroundColor: themeColors.primary_color },
});

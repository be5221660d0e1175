import { Button } from '@/components/buttons/Button';
import { ContactList } from '@/screens/chat/create/ContactList';
import { uploadContacts } from '@/state/contacts/contactList';

/** All but the last are members of the sample community. */
const phoneBook = Object.entries({
  'Meera from work': ['+915550000002'],
  Ishaan: ['+915550000001'],
  'Asha didi': ['+915550000006'],
  Neighbours: ['+915550000338', '+915550000339'],
  'Varun (cricket)': ['+915550000335'],
  'Yusuf bhai': ['+915550000333'],
  Plumber: ['+915550000099'],
}).flatMap(([displayName, numbers]) =>
  numbers.map((phonenumber) => ({ displayName, phonenumber, recordID: displayName })),
);

/** Browsers have no address book, so this stores a sample contact list. */
export const ContactSamples = () => (
  <>
    <Button label="Store sample contacts" onPress={() => void uploadContacts(phoneBook)} />
    <ContactList />
  </>
);

import { post } from '../row';

export type DeviceContact = { displayName: string | null; recordID: string | null; phonenumber: string };

/** A device contact; the extra fields are set for contacts with an account. */
export type ContactEntry = DeviceContact & {
  givenName?: string;
  onDorvesk?: boolean;
  /** The contact's id on the chat service. */
  dorveskID?: string;
  dorveskUserFullName?: string;
  dorveskPic?: string;
  verified?: boolean;
};

export const contactRows = {
  updateContactList: post<{ contactData: DeviceContact[] }, { contactData?: ContactEntry[] }>(
    '/api/updatecontactlist',
    { changes: [] },
  ),
};

import { post } from '../row';

export type DeviceContact = { displayName: string | null; recordID: string | null; phonenumber: string };

/** A contact of the phone; the rest tells of those who have an account. */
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
  updateContactList: post<{ contactData: DeviceContact[] }, { contactData?: ContactEntry[] }>('/api/updatecontactlist'),
};

import type { ContactsPermission, PhoneContact } from './contactTypes';

/** A browser has no contacts: the preview provides them. */
type Contacts = {
  readContacts(): Promise<PhoneContact[]>;
  contactsRight(): Promise<ContactsPermission>;
  requestContactsRight(): Promise<ContactsPermission>;
};

const played = () => (globalThis as unknown as { hostModules: { Contacts: Contacts } }).hostModules.Contacts;

export const readContacts = async () => played().readContacts();
export const contactsPermission = async () => played().contactsRight();
export const requestContactsPermission = async () => played().requestContactsRight();

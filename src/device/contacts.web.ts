import type { ContactsPermission, PhoneContact } from './contactTypes';

/** A browser has no contacts: the preview provides them. */
type Contacts = {
  readContacts(): Promise<PhoneContact[]>;
  contactsRight(): Promise<ContactsPermission>;
  requestContactsRight(): Promise<ContactsPermission>;
};

const hostContacts = () => (globalThis as unknown as { hostModules: { Contacts: Contacts } }).hostModules.Contacts;

export const readContacts = async () => hostContacts().readContacts();
export const contactsPermission = async () => hostContacts().contactsRight();
export const requestContactsPermission = async () => hostContacts().requestContactsRight();

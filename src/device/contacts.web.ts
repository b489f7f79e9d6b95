import type { ContactsRight, PhoneContact } from './contactTypes';

/** A browser has no contacts: the preview provides them. */
type Contacts = {
  readContacts(): Promise<PhoneContact[]>;
  contactsRight(): Promise<ContactsRight>;
  requestContactsRight(): Promise<ContactsRight>;
};

const played = () => (globalThis as unknown as { hostModules: { Contacts: Contacts } }).hostModules.Contacts;

export const readContacts = async () => played().readContacts();
export const contactsRight = async () => played().contactsRight();
export const requestContactsRight = async () => played().requestContactsRight();

import { Contact, ContactField, getPermissionsAsync, requestPermissionsAsync } from 'expo-contacts';
import { settings } from '#/settings';
import type { ContactsPermission, PhoneContact } from './contactTypes';

/** All contacts in the phone's address book. Fails if the app has no permission to read them. */
export async function readContacts(): Promise<PhoneContact[]> {
  const nameField = settings.os === 'ios' ? ContactField.FAMILY_NAME : ContactField.FULL_NAME;
  const contacts = await Contact.getAllDetails([nameField, ContactField.PHONES]);
  return contacts.map((contact) => ({
    name: contact[nameField] ?? '',
    phone: (contact.phones ?? []).flatMap(({ number }) => (number ? { number } : [])),
  }));
}

/** For iPhones only: on Android use `requestPhonePermission`. */
export const contactsPermission = async (): Promise<ContactsPermission> => (await getPermissionsAsync()).status;

export const requestContactsPermission = async (): Promise<ContactsPermission> =>
  (await requestPermissionsAsync()).status;

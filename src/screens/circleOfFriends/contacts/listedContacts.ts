import { alphabetSections, letterOf } from '#/components/letters/letterSections';
import type { PhoneContact } from '#/device/contactTypes';

/** The phone's contacts to show. Leaves out those without a name, and those under A to Z that have no number. */
export const listedContacts = (contacts: readonly PhoneContact[]) =>
  alphabetSections(contacts.filter(({ name, phone }) => name && (phone.length > 0 || !/^[A-Z]$/.test(letterOf(name)))));

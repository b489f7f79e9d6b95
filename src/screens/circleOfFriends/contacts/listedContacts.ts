import { alphabetSections, letterOf } from '#/components/letters/letterSections';
import type { PhoneContact } from '#/device/contactTypes';

/** Who is shown of the phone's contacts: nobody without a name, and under a letter only who has a number. */
export const listedContacts = (contacts: readonly PhoneContact[]) =>
  alphabetSections(contacts.filter(({ name, phone }) => name && (phone.length > 0 || !/^[A-Z]$/.test(letterOf(name)))));

/** `name`: on an iPhone the family name, on others the name that is shown. */
export type PhoneContact = { name: string; phone: { number: string }[] };

/** "undetermined": the user has not been asked yet. */
export type ContactsPermission = 'granted' | 'denied' | 'undetermined';

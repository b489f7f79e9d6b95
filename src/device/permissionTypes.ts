/** "storage" is to write to the phone's library, "photos" to read it. */
export type PhonePermission = 'storage' | 'photos' | 'camera' | 'microphone' | 'contacts';

/** "never_ask_again": refused permanently, only the system's settings can change it. */
export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

export type Right = 'storage' | 'microphone' | 'contacts';

/** "never_ask_again": refused for good, only the system's settings can change it. */
export type RightAnswer = 'granted' | 'denied' | 'never_ask_again';

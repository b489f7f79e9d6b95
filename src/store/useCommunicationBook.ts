import { create } from 'zustand';
import { onAccountChange } from './userStore';

type CommunicationBook = {
  /** The year and the type of the term, joined by "-"; "" while none is chosen. */
  semesterId: string;
  semesterName: string;
  setSemester: (semesterId: string, semesterName: string) => void;
};

/** The term that all pages of the contact book show. Kept while the app runs, and reset for the next user or child. */
export const useCommunicationBook = create<CommunicationBook>()((set) => ({
  semesterId: '',
  semesterName: '',
  setSemester: (semesterId, semesterName) => set({ semesterId, semesterName }),
}));

onAccountChange(() => useCommunicationBook.getState().setSemester('', ''));

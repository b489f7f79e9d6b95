import { create } from 'zustand';
import { onNextAccount } from './userStore';

type CommunicationBook = {
  /** The year and the type of the term, joined by "-"; "" while none is chosen. */
  semesterId: string;
  semesterName: string;
  setSemester: (semesterId: string, semesterName: string) => void;
};

/** The term that the contact book shows, on all of its pages while the app runs; the next user or child begins anew. */
export const useCommunicationBook = create<CommunicationBook>()((set) => ({
  semesterId: '',
  semesterName: '',
  setSemester: (semesterId, semesterName) => set({ semesterId, semesterName }),
}));

onNextAccount(() => useCommunicationBook.getState().setSemester('', ''));

import { create } from 'zustand';
import type { Id } from '#/services/serviceAddresses';
import { onAccountChange } from './userStore';

export type SelectedClass = { classId: Id; className: string };

/** The class chosen on the face and album screens. */
export const useClassPickerStore = classStore();

/** Makes a store for the class that staff look at. Kept while the app runs, and reset for the next user. */
export function classStore() {
  const none: SelectedClass = { classId: '', className: '' };
  const store = create<SelectedClass & { setClass(chosen: SelectedClass): void }>()((set) => ({
    ...none,
    setClass: ({ classId, className }) => set({ classId, className }),
  }));
  onAccountChange(() => store.setState(none));
  return store;
}

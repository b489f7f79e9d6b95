import { create } from 'zustand';
import type { Id } from '#/services/serviceAddresses';
import { onNextAccount } from './userStore';

export type SelectedClass = { classId: Id; className: string };

/** The class chosen on the face and album screens. */
export const useClassPickerStore = classStore();

/** Remembers, while the app runs, which class staff look at; whoever signs in next may be of another school. */
export function classStore() {
  const none: SelectedClass = { classId: '', className: '' };
  const store = create<SelectedClass & { setClass(chosen: SelectedClass): void }>()((set) => ({
    ...none,
    setClass: ({ classId, className }) => set({ classId, className }),
  }));
  onNextAccount(() => store.setState(none));
  return store;
}

import { create } from 'zustand';
import type { Id } from '#/services/serviceAddresses';

export type SelectedClass = { classId: Id; className: string };

/** The class chosen on the face and album screens. */
export const useClassPickerStore = classStore();

/** Remembers, while the app runs, which class staff look at. */
export function classStore() {
  return create<SelectedClass & { setClass(chosen: SelectedClass): void }>()((set) => ({
    classId: '',
    className: '',
    setClass: ({ classId, className }) => set({ classId, className }),
  }));
}

import { create } from 'zustand';
import type { Id } from '#/services/serviceAddresses';
import { onAccountChange } from './userStore';

type BookStore = {
  /** "" until a class is chosen. */
  deptId: Id;
  deptName: string;
  setDeptId: (deptId: Id) => void;
  setDeptName: (deptName: string) => void;
};

/** The class whose borrowed books staff look at. Kept while the app runs, and reset for the next user. */
export const useBookStore = create<BookStore>()((set) => ({
  deptId: '',
  deptName: '',
  setDeptId: (deptId) => set({ deptId }),
  setDeptName: (deptName) => set({ deptName }),
}));

onAccountChange(() => useBookStore.setState({ deptId: '', deptName: '' }));

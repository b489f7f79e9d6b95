import { create } from 'zustand';
import type { Id } from '#/services/serviceAddresses';
import { onNextAccount } from './userStore';

type BookStore = {
  /** "" until a class is chosen. */
  deptId: Id;
  deptName: string;
  setDeptId: (deptId: Id) => void;
  setDeptName: (deptName: string) => void;
};

/** The class whose borrowing staff look at, while the app runs; the next user begins anew. */
export const useBookStore = create<BookStore>()((set) => ({
  deptId: '',
  deptName: '',
  setDeptId: (deptId) => set({ deptId }),
  setDeptName: (deptName) => set({ deptName }),
}));

onNextAccount(() => useBookStore.setState({ deptId: '', deptName: '' }));

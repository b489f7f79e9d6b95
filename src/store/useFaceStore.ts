import { create } from 'zustand';
import { userStore } from './userStore';

type FaceStore = {
  /** Whether the school has a terminal that recognises faces, according to the last response. */
  isBindMachine: boolean;
  setIsBindMachine: (isBindMachine: boolean) => void;
};

/** Kept while the app runs, so that screens that open later needn't wait for the response. Reset for another school. */
export const useFaceStore = create<FaceStore>()((set) => ({
  isBindMachine: false,
  setIsBindMachine: (isBindMachine) => set({ isBindMachine }),
}));

userStore.subscribe(({ instId }, before) => {
  if (instId !== before.instId) useFaceStore.setState({ isBindMachine: false });
});

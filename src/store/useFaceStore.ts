import { create } from 'zustand';

type FaceStore = {
  /** The school has a terminal that knows people by their faces, as far as the last answer told. */
  isBindMachine: boolean;
  setIsBindMachine: (isBindMachine: boolean) => void;
};

/** Lives as long as the app: screens that open later show at once what belongs to the school's terminal. */
export const useFaceStore = create<FaceStore>()((set) => ({
  isBindMachine: false,
  setIsBindMachine: (isBindMachine) => set({ isBindMachine }),
}));

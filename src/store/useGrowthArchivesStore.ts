import { create } from 'zustand';
import type { Id } from '#/services/serviceAddresses';
import { onAccountChange } from './userStore';

type Held = {
  semesterId: Id;
  semesterName: string;
  /** Whether the user has chosen the semester. If not, the next semester replaces it when it begins. */
  isSemesterChosen: boolean;
  deptId: Id;
  deptName: string;
  /** The child's archive that the album and its editors work on. */
  currentArchivesId: Id;
  /** The filter of the class's moments. `searchLabelId`: the ids of labels, joined by ",". */
  searchText: string;
  searchUserId: Id;
  searchLabelId: string;
};

type GrowthArchivesStore = Held & {
  setSemesterId: (semester: Pick<Held, 'semesterId' | 'semesterName'>, isSemesterChosen?: boolean) => void;
  setDeptId: (chosen: { id: Id; name: string }) => void;
  setCurrentArchivesId: (currentArchivesId: Id) => void;
  setSearchText: (searchText: string) => void;
  setSearchUserId: (searchUserId: Id) => void;
  setSearchLabelId: (searchLabelId: string) => void;
};

const none: Held = {
  semesterId: '',
  semesterName: '',
  isSemesterChosen: false,
  deptId: '',
  deptName: '',
  currentArchivesId: '',
  searchText: '',
  searchUserId: '',
  searchLabelId: '',
};

/** What the screens of the growth archives share. Kept while the app runs, and reset for the next user or child. */
export const useGrowthArchivesStore = create<GrowthArchivesStore>()((set) => ({
  ...none,
  setSemesterId: ({ semesterId, semesterName }, isSemesterChosen = false) =>
    set({ semesterId, semesterName, isSemesterChosen }),
  setDeptId: ({ id, name }) => set({ deptId: id, deptName: name }),
  setCurrentArchivesId: (currentArchivesId) => set({ currentArchivesId }),
  setSearchText: (searchText) => set({ searchText }),
  setSearchUserId: (searchUserId) => set({ searchUserId }),
  setSearchLabelId: (searchLabelId) => set({ searchLabelId }),
}));

onAccountChange(() => useGrowthArchivesStore.setState(none));

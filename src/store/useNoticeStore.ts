import AsyncStorage from '@react-native-async-storage/async-storage';
import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import type { NoticeForm } from '#/screens/notice/requests';

export type NoticeDraft = NoticeForm & { draftId: string };

type NoticeState = {
  /** Newest first. */
  draftList: NoticeDraft[];
  /** A draft that is saved again keeps its place. */
  addDraftItem(draft: NoticeDraft): void;
  removeDraftItem(draftId: string): void;
};

/** Unfinished notices, kept on the device across launches. */
export const useNoticeStore = create<NoticeState>()(
  persist(
    (set) => ({
      draftList: [],
      addDraftItem: (draft) => set(({ draftList }) => ({ draftList: withDraft(draftList, draft) })),
      removeDraftItem: (draftId) =>
        set(({ draftList }) => ({ draftList: draftList.filter((draft) => draft.draftId !== draftId) })),
    }),
    {
      name: 'app-noticeStore',
      storage: createJSONStorage(() => AsyncStorage),
      // The store's first use may be a save. That draft then joins those of earlier launches, and all are written anew.
      merge: (kept, now) => {
        const { draftList = [] } = (kept ?? {}) as Partial<NoticeState>;
        return { ...now, draftList: now.draftList.reduceRight(withDraft, draftList) };
      },
      onRehydrateStorage: () => (state) => state && useNoticeStore.setState({}),
    },
  ),
);

const withDraft = (list: NoticeDraft[], draft: NoticeDraft) =>
  list.some(({ draftId }) => draftId === draft.draftId)
    ? list.map((one) => (one.draftId === draft.draftId ? draft : one))
    : [draft, ...list];

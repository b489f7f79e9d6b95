import type { NoticeForm } from '#/screens/notice/requests/notices';
import { persistedStore } from './persistedStore';

export type NoticeDraft = NoticeForm & { draftId: string };

type NoticeState = {
  /** Newest first. */
  draftList: NoticeDraft[];
  /** Adds a draft, or replaces it in its place. Resolves with whether the device could store it. */
  addDraftItem(draft: NoticeDraft): Promise<boolean>;
  removeDraftItem(draftId: string): void;
};

/** Unfinished notices, kept on the device across launches. */
export const useNoticeStore = persistedStore<NoticeState>('app-noticeStore', (keep) => ({
  draftList: [],
  addDraftItem: (draft) => keep(({ draftList }) => ({ draftList: withDraft(draftList, draft) })),
  removeDraftItem: (draftId) =>
    keep(({ draftList }) => ({ draftList: draftList.filter((draft) => draft.draftId !== draftId) })),
}));

const withDraft = (list: NoticeDraft[], draft: NoticeDraft) =>
  list.some(({ draftId }) => draftId === draft.draftId)
    ? list.map((one) => (one.draftId === draft.draftId ? draft : one))
    : [draft, ...list];

import { type Owner, userStorage } from '#/store/userStorage';
import type { EditedDay } from './cookbook';
import type { DayCookbook } from './requests/cookbooks';

/** `published`: the published day when the draft was begun. Older drafts don't have it. */
type Draft = { recipeSectionData: EditedDay['recipeSectionList']; cookPictureList: string[]; published?: DayCookbook };

/** A user's drafts on this device: one for each day that was begun and not published. */
export function recipeDrafts(owner: Owner) {
  const storage = userStorage(owner);
  const nameOf = (day: string) => `draft${day}`;

  /** Returns undefined if there is no draft, or if it can't be read. */
  const read = async (day: string): Promise<Draft | undefined> => {
    try {
      return JSON.parse((await storage.getItem(nameOf(day))) || 'null') ?? undefined;
    } catch {
      return undefined;
    }
  };
  /** Returns whether the draft was saved. */
  const save = (day: string, draft: Draft) =>
    storage.setItem(nameOf(day), JSON.stringify(draft)).then(
      () => true,
      () => false,
    );

  return {
    read,
    save,
    remove: (day: string) => storage.removeItem(nameOf(day)).catch(() => {}),
    /**
     * For pictures that finish uploading after the user has left the day. If there is no draft, the user has discarded the day,
     * pictures included.
     */
    async addPictures(day: string, pictures: readonly string[]) {
      const draft = await read(day);
      if (draft) await save(day, { ...draft, cookPictureList: [...draft.cookPictureList, ...pictures] });
    },
  };
}

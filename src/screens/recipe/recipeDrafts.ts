import { type Owner, ownStorage } from '#/store/ownStorage';
import type { WrittenDay } from './cookbook';
import type { DayCookbook } from './requests/cookbooks';

/** `published`: what families could read when the draft was begun. Older drafts don't know. */
type Draft = { recipeSectionData: WrittenDay['recipeSectionList']; cookPictureList: string[]; published?: DayCookbook };

/** Days that were begun and not published, one draft for each, as the device keeps them for a user. */
export function recipeDrafts(owner: Owner) {
  const storage = ownStorage(owner);
  const nameOf = (day: string) => `draft${day}`;

  /** One that can't be read counts as none. */
  const read = async (day: string): Promise<Draft | undefined> => {
    try {
      return JSON.parse((await storage.getItem(nameOf(day))) || 'null') ?? undefined;
    } catch {
      return undefined;
    }
  };
  /** Returns whether the device has taken it. */
  const save = (day: string, draft: Draft) =>
    storage.setItem(nameOf(day), JSON.stringify(draft)).then(
      () => true,
      () => false,
    );

  return {
    read,
    save,
    remove: (day: string) => storage.removeItem(nameOf(day)).catch(() => {}),
    /** For pictures that arrive when the day has been left. Where it was left without a draft, nobody wants them. */
    async addPictures(day: string, pictures: readonly string[]) {
      const draft = await read(day);
      if (draft) await save(day, { ...draft, cookPictureList: [...draft.cookPictureList, ...pictures] });
    },
  };
}

// The phone's files. They are kept in memory, so that the app can't reach the computer's own files by any address. An address
// outside the phone's folders is refused and counts as a fault. The content of each file is a text that describes it.

/** The app's own folder. */
export const CACHE = 'file:///phone/cache/';
/** The user's photos and videos, which the app can only read. On Android, other apps' files have `content:` addresses. */
export const GALLERY = 'file:///phone/gallery/';
export const DOCUMENTS = 'content://phone/documents/';

export function createFiles(fault: (error: Error) => void) {
  const files = new Map<string, string>();

  function placeIn(folders: string[], address: string) {
    const place = decodeURIComponent(address).replace(/\/$/, '');
    const isInside = folders.some((folder) => place.startsWith(folder)) && !/(^|[/\\])\.\.?([/\\]|$)/.test(place);
    if (isInside) return place;
    const error = new Error(`the app isn't allowed to read or change the file "${address}"`);
    fault(error); // as the app may catch the error
    throw error;
  }
  const readable = (address: string) => placeIn([CACHE, GALLERY, DOCUMENTS], address);
  const own = (address: string) => placeIn([CACHE], address);
  const within = (folder: string) => [...files.keys()].filter((place) => place.startsWith(`${folder}/`));

  return {
    has: (address: string) => files.has(readable(address)),
    read(address: string) {
      const content = files.get(readable(address));
      if (content === undefined) throw new Error(`There is no "${address}"`);
      return content;
    },
    write: (address: string, content: string) => void files.set(own(address), content),
    /** Deletes a file, or a folder with everything in it. */
    delete(address: string) {
      const place = own(address);
      const gone = [place, ...within(place)].filter((each) => files.delete(each));
      if (gone.length === 0) throw new Error(`There is no "${address}"`);
    },
    /** The addresses of all files in one of the app's own folders. */
    list: (folder: string) => within(own(`${folder.replace(/\/$/, '')}/any`).replace(/\/any$/, '')),
    /** Adds a file as the user would, for example by taking a photo. Returns its address. */
    store(name: string, content: string, folder = GALLERY) {
      files.set(folder + name, content);
      return folder + name;
    },
  };
}

// The phone's files. They are kept in memory, so that no address the app comes up with can lead to the computer's own. One that
// lies outside the two folders is refused and counts as a fault. What a file holds is a text that says what it is.

/** The app's own folder. */
export const CACHE = 'file:///phone/cache/';
/** What the user has taken and stored: the app may read it, and no more. An Android's other apps have addresses of their own. */
export const GALLERY = 'file:///phone/gallery/';
export const DOCUMENTS = 'content://phone/documents/';

export function createFiles(fault: (error: Error) => void) {
  const files = new Map<string, string>();

  function placeIn(folders: string[], address: string) {
    const place = decodeURIComponent(address).replace(/\/$/, '');
    const isInside = folders.some((folder) => place.startsWith(folder)) && !/(^|[/\\])\.\.?([/\\]|$)/.test(place);
    if (isInside) return place;
    const error = new Error(`the app reaches for the file "${address}"`);
    fault(error); // which the app itself may take no notice of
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
    /** A folder goes with all that lies in it. */
    delete(address: string) {
      const place = own(address);
      const gone = [place, ...within(place)].filter((each) => files.delete(each));
      if (gone.length === 0) throw new Error(`There is no "${address}"`);
    },
    /** The addresses of what lies in a folder of the app's. */
    list: (folder: string) => within(own(`${folder.replace(/\/$/, '')}/any`).replace(/\/any$/, '')),
    /** The user takes or stores something. */
    store(name: string, content: string, folder = GALLERY) {
      files.set(folder + name, content);
      return folder + name;
    },
  };
}

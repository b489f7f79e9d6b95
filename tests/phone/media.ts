// The native modules for pictures, videos, voice recordings and documents. No file is real: each is a text that describes it,
// and every step adds what it has done, as in "a kite, as jpeg".
import type { Method, NativeObject } from './answers.ts';
import { CACHE, DOCUMENTS } from './files.ts';
import type { Phone } from './phone.ts';

/** What the user chooses in each kind of picker. The names hold characters that break an address if they aren't escaped. */
const chosen = {
  image: { name: '风筝 50%#1.heic', content: 'a kite', mime: 'image/heic' },
  video: { name: '运动会 [1].mov', content: 'a race', mime: 'video/quicktime' },
  document: { name: '通讯录 2.pdf', content: 'a list', mime: 'application/pdf' },
};
/** In bytes. A video of this size gets compressed. */
const SIZE = 20 * 1024 * 1024;

export function mediaAnswers(phone: Phone): Record<string, Record<string, Method>> {
  const { files } = phone;
  let fileCount = 0;
  const createFile = (folder: string, content: string, ending: string) => {
    const uri = `${CACHE}${folder}/${++fileCount}.${ending}`;
    files.write(uri, content);
    return uri;
  };

  const compressor = {
    compress: async (uri: string, _options: object, onProgress: (fraction: number) => void) => {
      phone.run(() => onProgress(1));
      return createFile('compressor', `${files.read(uri)}, smaller`, 'mp4');
    },
    getVideoMetaData: async (uri: string) => ({ duration: 60, size: files.read(uri).endsWith('smaller') ? 1 : SIZE }),
  };

  return {
    MultipleImagePicker: {
      async openPicker({ mediaType }: { mediaType: 'image' | 'video' }) {
        const { name, content, mime } = chosen[mediaType];
        return [{ realPath: files.store(name, content).replace('file://', ''), fileName: name, mime, size: SIZE }];
      },
    },
    ExpoDocumentPicker: {
      async getDocumentAsync() {
        const { name, content, mime: mimeType } = chosen.document;
        // iOS gives the app a copy, Android the address of the original.
        const uri = phone.os === 'ios' ? createFile('Inbox', content, 'pdf') : files.store(name, content, DOCUMENTS);
        return { canceled: false, assets: [{ uri: encodeURI(uri), name, mimeType, size: 1 }] };
      },
    },

    FileSystem: {
      cacheDirectory: () => CACHE,
      uri(this: NativeObject) {
        return addressOf(this);
      },
      exists(this: NativeObject) {
        return files.has(addressOf(this));
      },
      size(this: NativeObject) {
        return files.has(addressOf(this)) ? files.read(addressOf(this)).length : 0;
      },
      delete(this: NativeObject) {
        files.delete(addressOf(this));
      },
      listAsRecords(this: NativeObject) {
        return files.list(addressOf(this)).map((uri) => ({ uri, isDirectory: false }));
      },
      async write(this: NativeObject, content: string, { encoding = 'utf8' }: { encoding?: 'base64' | 'utf8' } = {}) {
        files.write(addressOf(this), Buffer.from(content, encoding).toString('latin1'));
      },
      async copy(this: NativeObject, to: NativeObject) {
        files.write(placeIn(to, this), files.read(addressOf(this)));
      },
      async move(this: NativeObject, to: NativeObject) {
        const place = placeIn(to, this);
        files.write(place, files.read(addressOf(this)));
        files.delete(addressOf(this));
        this.args[0] = place;
      },
      async start(address: string, file: NativeObject, { httpMethod, headers }: RequestInit & { httpMethod: string }) {
        const request = { method: httpMethod, headers, body: files.read(addressOf(file)) };
        const { status } = await phone.sendRequest(() => fetch(address, request));
        return { status, body: '', headers: {} };
      },
      async downloadFileAsync(address: string, to: NativeObject) {
        files.write(addressOf(to), await phone.sendRequest(async () => (await fetch(address)).text()));
        return addressOf(to);
      },
    },

    ExpoImageManipulator: {
      manipulate: (uri: string) => new phone.global.expo.modules.ExpoImageManipulator.Context(files.read(uri)),
      crop(this: NativeObject) {
        this.args[0] += ', cut out';
        return this;
      },
      resize(this: NativeObject) {
        return this;
      },
      async renderAsync(this: NativeObject) {
        return this;
      },
      async saveAsync(this: NativeObject, { format }: { format: string }) {
        const uri = createFile('ImageManipulator', `${this.args[0]}, as ${format}`, 'jpg');
        return { uri, width: 1200, height: 900 };
      },
    },
    NitroModules: {
      install() {
        phone.global.NitroModulesProxy = { createHybridObject: () => withAppPromises(phone, compressor) };
      },
    },

    ExpoAudio: {
      record(this: NativeObject) {
        this.fields.isRecording = true;
      },
      pause(this: NativeObject) {
        this.fields.isRecording = false;
      },
      getStatus: () => ({ durationMillis: 2000 }),
      async stop(this: NativeObject) {
        this.fields.uri = createFile('Audio', 'a voice', 'm4a');
        return phone.os === 'android' ? { url: this.fields.uri } : undefined;
      },
    },
    ExpoCamera: {
      takePicture: async () => ({ uri: createFile('Camera', 'a face', 'jpg'), width: 1200, height: 900 }),
    },

    ExpoPrint: {
      printToFileAsync: async ({ html }: { html: string }) => ({ uri: createFile('Print', `PDF of ${html}`, 'pdf') }),
    },
    ExpoSharing: {
      async shareAsync(uri: string) {
        phone.sharedFiles.push(files.read(uri));
      },
    },
    ExpoMediaLibraryNext: {
      async create(uri: string) {
        phone.sharedFiles.push(files.read(uri));
        return { id: '1' };
      },
    },
  };
}

const addressOf = ({ args: [address] }: NativeObject) => String(address);

/** Returns the target address. In a folder the file keeps its name. */
const placeIn = (to: NativeObject, file: NativeObject) =>
  to.constructor.name === 'Directory' ? `${addressOf(to)}/${addressOf(file).split('/').at(-1)}` : addressOf(to);

/** Wraps the results in the app's own `Promise`, for methods that aren't called through React Native's modules. */
const withAppPromises = (phone: Phone, methods: Record<string, Method>) =>
  Object.fromEntries(
    Object.entries(methods).map(([name, method]) => [
      name,
      (...args: never[]) => phone.toAppPromise(method(...args) as Promise<unknown>),
    ]),
  );

import type { Format } from './codes.ts';
import { element } from './dom.ts';

/** The library that draws and reads codes is large: it is loaded when it is first needed. */
const loadCodes = () => import(String('/preview/codes.js')) as Promise<typeof import('./codes.ts')>;

let heldCode: { code: ImageBitmap; share: number } | undefined;

/**
 * Holds a code in front of the phone's camera until the next call; "" takes it away. 13 digits become a book's barcode, any
 * other text a QR code. `share` is the visible part of its width: 0.5 shows only the left half.
 */
export async function hold(text: string, share = 1) {
  heldCode = text ? { code: await (await loadCodes()).drawCode(text), share } : undefined;
}

/** Makes the phone's camera show the held code, or what the computer's camera sees if no code is held. */
export function simulateCamera() {
  Object.assign(window, { BarcodeDetector });
  const devices = navigator.mediaDevices;
  const open = devices.getUserMedia.bind(devices);
  devices.getUserMedia = async (constraints) => {
    if (!constraints?.video) return open(constraints);
    const camera = await open(constraints).catch((error) => {
      if (heldCode) return undefined; // a held code needs no real camera
      throw error;
    });
    return filmCode(camera, JSON.stringify(constraints.video).includes('environment') ? 'environment' : 'user');
  };
}

async function filmCode(camera: MediaStream | undefined, facingMode: string) {
  const video = element('video', { muted: true, playsinline: true });
  if (camera) {
    video.srcObject = camera;
    await video.play();
  }
  const [width, height] = [video.videoWidth || 640, video.videoHeight || 480];
  const canvas = element('canvas', { width: String(width), height: String(height) });
  const picture = canvas.getContext('2d') as CanvasRenderingContext2D;
  picture.fillStyle = '#fff';
  const drawing = setInterval(() => {
    // Workaround: expo-camera leaves a camera on that has started only after its `CameraView` had gone. Remove this when
    // `useWebCameraStream` stops it.
    if (!document.querySelector('video')) for (const track of stream.getTracks()) track.stop();
    if (!heldCode) return picture.drawImage(video, 0, 0);
    const { code, share } = heldCode;
    const size = [code.width * share, code.height] as const;
    picture.fillRect(0, 0, width, height);
    picture.drawImage(code, 0, 0, ...size, (width - code.width) / 2, (height - code.height) / 2, ...size);
  }, 50);

  const stream = canvas.captureStream();
  for (const track of stream.getTracks()) {
    const stop = track.stop.bind(track);
    Object.assign(track, {
      getSettings: () => ({ width, height, facingMode, deviceId: facingMode }),
      stop() {
        stop();
        clearInterval(drawing);
        for (const each of camera?.getTracks() ?? []) each.stop();
      },
    });
  }
  return stream;
}

/** Replaces the browser's own code reader, which few browsers have. The app uses it where it exists. */
class BarcodeDetector {
  formats: Format[];
  constructor({ formats }: { formats: Format[] }) {
    this.formats = formats;
  }
  async detect(frame: ImageBitmap) {
    const canvas = new OffscreenCanvas(frame.width, frame.height);
    const picture = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
    picture.drawImage(frame, 0, 0);
    return (await loadCodes()).readCodes(picture.getImageData(0, 0, frame.width, frame.height), this.formats);
  }
}

import { putFile } from '#/device/putFile';
import { useObsStore } from '#/store/useObsStore';
import { signAddress } from './signAddress';

/** A file on the phone, as the pickers give it. */
export type LocalFile = {
  uri: string;
  name?: string;
  type?: string;
  size?: number;
  path?: string;
  duration?: number;
};

const PROGRESS_INTERVAL = 250;

/** Sends one local file to the object store, under one key, and returns its address. */
export async function uploadObs(file: LocalFile, key: string) {
  const { setProgress, fetch: fetchCredentials } = useObsStore.getState();
  setProgress(0);
  const credentials = await fetchCredentials();

  let reportedAt = Number.NEGATIVE_INFINITY;
  const report = (sent: number, total: number) => {
    if (total <= 0 || performance.now() - reportedAt < PROGRESS_INTERVAL) return;
    reportedAt = performance.now();
    setProgress(sent / total);
  };
  const address = signAddress('PUT', key, credentials);
  const status = await putFile(file.uri, address, file.type || 'application/octet-stream', report);
  if (status < 200 || status > 299) {
    // The credential may have expired earlier than it said: the next try requests a new one.
    if (status === 403) useObsStore.setState({ credentials: { ...credentials, expiresAt: 0 } });
    throw new Error(`TOS presigned PUT failed, status=${status}`);
  }

  setProgress(1);
  // Asks the object store once for the new object. The upload counts as successful whatever the answer is.
  fetch(signAddress('HEAD', key, credentials), { method: 'HEAD' }).catch(() => {});
  return { url: `${credentials.domain}/${key}`, fileSize: file.size };
}

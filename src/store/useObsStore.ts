import { create } from 'zustand';
import { getVolcengineTosCredential } from '#/services/requests/app';
import { platformTime } from '#/utils/platformTime';

/** The temporary credentials that sign uploads to the object storage. */
export type StorageCredential = {
  accessKeyId: string;
  secretAccessKey: string;
  sessionToken: string;
  region: string;
  endpoint: string;
  bucket: string;
  /** What the addresses of uploaded files begin with, such as "https://…". */
  domain: string;
  /** In ms. */
  expiresAt: number;
};

type ObsState = {
  credentials: StorageCredential;
  /** How much of the running upload has been sent, from 0 to 1. */
  progress: number;
  /** Returns credentials that are valid long enough for the next upload. */
  fetch(): Promise<StorageCredential>;
  setProgress(progress: number): void;
};

/** How long credentials must still be valid when an upload starts, in ms. */
const MIN_VALIDITY = 300_000;

/** In memory only, because the credentials are secret. */
export const useObsStore = create<ObsState>()((set, get) => ({
  credentials: {
    accessKeyId: '',
    secretAccessKey: '',
    sessionToken: '',
    region: '',
    endpoint: '',
    bucket: '',
    domain: '',
    expiresAt: 0,
  },
  progress: 0,

  async fetch() {
    const current = get().credentials;
    if (current.accessKeyId && current.expiresAt - platformTime() > MIN_VALIDITY) return current;

    const { accessKey, secretKey, securityToken, expiresAt, region, endpoint, bucket, domain } =
      await getVolcengineTosCredential('media');
    const credentials = {
      accessKeyId: accessKey,
      secretAccessKey: secretKey,
      sessionToken: securityToken,
      region,
      endpoint,
      bucket,
      domain,
      expiresAt: expiresAt * 1000,
    };
    set({ credentials });
    return credentials;
  },

  setProgress: (progress) => set({ progress }),
}));

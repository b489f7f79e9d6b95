import { create } from 'zustand';
import { NativeAdSdk } from '#/services/native/NativeAdSdk';
import { type AdRule, getAdRules } from '#/services/requests/app';
import { getAdAccountKey } from './adAccount';
import { userStore } from './userStore';

type AdvertisementState = {
  isAdEnabled: boolean;
  adRules: AdRule[];
  /** Loads the ad rules and starts the host's ad SDK, once for each account that sees ads. */
  initTopOnSDK(): Promise<void>;
};

const noAds = { isAdEnabled: false, adRules: [] };
let startedKey = '';
const starts = new Map<string, Promise<void>>();

export const useAdvertisementStore = create<AdvertisementState>()((set) => ({
  ...noAds,
  async initTopOnSDK() {
    const key = currentKey();
    if (key && key === startedKey) return;
    const running = starts.get(key);
    if (running) return running;

    startedKey = '';
    set(noAds);
    if (!key) return;
    const start = startAds(key).finally(() => starts.delete(key));
    starts.set(key, start);
    return start;
  },
}));

/** Where an ad can show. */
export const AdPosition = {
  /** The video ladder, the rank boost and the make-up sign-in. */
  flowerTasks: 6,
  videoTask: 7,
  couponTask: 28,
  discoverFeed: 18,
  discoverDetail: 19,
  attendance: 26,
} as const;

/** The ad SDK's ids for a position: an ad may show when neither is empty. */
export function getAdId(position: number): { spaceId: string | null; sceneId: string | null } {
  const { isAdEnabled, adRules } = useAdvertisementStore.getState();
  if (!isAdEnabled) return { spaceId: null, sceneId: null };
  return adRules.find((rule) => rule.postion === position && rule.isOpen === 1) ?? { spaceId: '', sceneId: '' };
}

const currentKey = () => getAdAccountKey(userStore.getState());

/** The account may change while this runs: ads are only turned on if it is still the same at the end. */
async function startAds(key: string) {
  const { toponAppId, toponAppKey, status, ruleList } = await getAdRules();
  if (currentKey() !== key) return;
  await startSdk(toponAppId, toponAppKey);
  if (currentKey() !== key) return;
  startedKey = key;
  useAdvertisementStore.setState({ isAdEnabled: status === 1, adRules: ruleList ?? [] });
}

async function startSdk(appId: string, appKey: string) {
  const sdk = NativeAdSdk;
  if (!sdk) throw new Error('The host has no ad SDK');
  attempt(() => sdk.setDebugLog(true));
  attempt(() => sdk.getVersion());
  await sdk.setConsentLevel(0);
  attempt(async () => {
    if ((await sdk.getArea()) === 1 && (await sdk.getConsentLevel()) === 2) sdk.showConsentDialog();
  });
  await sdk.start(appId, appKey);
}

/** For a call that nothing depends on: doesn't wait for it, and ignores its failure. */
function attempt(call: () => unknown) {
  void (async () => call())().catch(() => {});
}

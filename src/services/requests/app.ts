import { question } from '#/services/question';
import { eduUrl } from '#/services/serviceAddresses';
import { settings } from '#/settings';

// What the app as a whole needs, and not only one feature.

/** Where an ad may show: `postion` (the platform's spelling) is an `AdPosition`, the ids are the ad SDK's. */
export type AdRule = { postion: number; isOpen: number; spaceId: string; sceneId: string };

export const getAdRules = question(
  () => ({
    url: eduUrl`/v1/contact/config/adver-rules`,
    method: 'get',
    isForAnyChild: true,
  }),
  (rules: { toponAppId: string; toponAppKey: string; status: number; ruleList?: AdRule[] }) => rules,
);

export type TosCredential = {
  accessKey: string;
  secretKey: string;
  securityToken: string;
  region: string;
  endpoint: string;
  bucket: string;
  domain: string;
  /** Unix seconds. */
  expiresAt: number;
};

export const getVolcengineTosCredential = question(
  (code: string = 'media') => ({
    url: eduUrl`/v1/toolkit/storage/volcengine/temporary_credential`,
    method: 'get',
    params: { code },
    isForAnyChild: true,
  }),
  (credential: TosCredential) => credential,
);

/** Texts and tables that change without a new build. */
export type AppConfig = {
  /** The invoice types of a withdrawal; 3 is "不开票". */
  invoicing: { id: number; title: string }[];
  /** The flowers of the ten steps of the rewarded-video ladder. */
  reward: number[];
  /** The tip for a package of the video service, by its number of months. */
  tavrelPackageTip: Record<string, string>;
};

export const getInvoiceConfig = question(
  () => ({ url: `${settings.mediaUrl}/production/app/json/appConfig.json`, method: 'get', isForAnyChild: true }),
  (config: AppConfig) => config,
);

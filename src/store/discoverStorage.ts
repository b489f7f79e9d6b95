import { today } from '#/services/useToday';
import { isTeacher } from '#/utils/build';
import { type AdAccount, getDiscoverAdAccountKey } from './adAccount';
import { persistedStore } from './persistedStore';

/** Where and how often ads are shown in one column of the feed. */
export type DiscoverAdPolicy = {
  navId: string;
  /** How many more ads the column may show today. */
  dailyTimes: number;
  sessionLimit: number;
  /** The first ad comes after this many items, each further one after `interval` more items. */
  firstIndex: number;
  interval: number;
  positionId: number;
  placementId?: string;
  sceneId?: string;
  policyVersion?: string;
};

type DiscoverState = {
  /** Oldest first. */
  searchHistoryList: string[];
  grade: number;
  /** Whether the choice of topics, which a parent sees on the first visit, has still to be shown. */
  isFirstRender: boolean;

  /** The account and the day to which the feed's ad rules apply. */
  adRulesOwner: string;
  adRulesDate: string;
  adRulesReady: boolean;
  /** How often the ad rules have been reset. */
  adRulesRevision: number;
  /** By the id of the column. */
  adColumnRules: Record<string, DiscoverAdPolicy>;
  /** How many more detail pages may show an ad today. */
  adContentCount: number;

  setHistoryData(keyword: string): void;
  clearHistoryData(): void;
  setGrade(grade: number): void;
  setFirstRender(isFirstRender: boolean): void;
  setAdRulesDate(adRulesDate: string): void;
  setAdContentCount(adContentCount: number): void;
  /** Subtracts ads that a column has shown from those that it may still show today. */
  takeColumnAds(navId: string, count: number): void;
  /** Resets the ad rules when the account or the day has changed. */
  initAdRules(account: AdAccount): Promise<void>;
};

const HISTORY_LENGTH = 10;

/** The account and day of the latest `initAdRules`. Earlier calls that are still waiting then do nothing. */
let latestRequest = '';

/** What the discover feed keeps across launches. */
export const discoverStorage = persistedStore<DiscoverState>('app-discoverStorage', (keep, get) => ({
  searchHistoryList: [],
  grade: 0,
  isFirstRender: !isTeacher,
  adRulesOwner: '',
  adRulesDate: '',
  adRulesReady: false,
  adRulesRevision: 0,
  adColumnRules: {},
  adContentCount: 0,

  // A full history drops its newest keyword, not its oldest.
  setHistoryData: (keyword) =>
    keep(({ searchHistoryList }) => ({
      searchHistoryList: [...new Set([...searchHistoryList.slice(0, HISTORY_LENGTH - 1), keyword])],
    })),
  clearHistoryData: () => keep({ searchHistoryList: [] }),
  setGrade: (grade) => keep({ grade }),
  setFirstRender: (isFirstRender) => keep({ isFirstRender: isFirstRender && !isTeacher }),
  setAdRulesDate: (adRulesDate) => keep({ adRulesDate }),
  setAdContentCount: (adContentCount) => keep({ adContentCount }),
  takeColumnAds: (navId, count) =>
    keep(({ adColumnRules }) => {
      const rule = adColumnRules[navId];
      if (!rule) return {};
      return {
        adColumnRules: { ...adColumnRules, [navId]: { ...rule, dailyTimes: Math.max(rule.dailyTimes - count, 0) } },
      };
    }),

  async initAdRules(account) {
    const owner = getDiscoverAdAccountKey(account);
    const date = owner && getDiscoverAdRulesDate();
    const request = owner + date;
    latestRequest = request;
    await waitForDiscoverStorageHydration();
    const { adRulesOwner, adRulesDate, adRulesReady, adRulesRevision } = get();
    const isKept = adRulesOwner === owner && adRulesDate === date && typeof adRulesReady === 'boolean';
    if (isKept || latestRequest !== request) return;
    void keep({
      adRulesOwner: owner,
      adRulesDate: date,
      adRulesReady: false,
      adContentCount: 0,
      adColumnRules: {},
      adRulesRevision: adRulesRevision + 1,
    });
  },
}));

/** Today, "YYYY-MM-DD". */
export const getDiscoverAdRulesDate = () => today();

/** Resolves once the stored state has been loaded. Rejects, also on later calls, if it can't be read. */
export const waitForDiscoverStorageHydration = () => discoverStorage.whenLoaded();
